import QtQuick
import Brainwisp

QuestionBadgesLayout {
    id: badges
    width: row.width
    height: 64

    Row {
        id: row
        spacing: 14

        Chip {
            objectName: "goCategoryBadge"
            picture.objectName: "imgCategoryIcon"
            label.objectName: "txtCategory"
        }
        Repeater {
            model: [{ text: "GAME_SCENE_QUESTION_PANEL_QUESTION_DIFFICULTY_NORMAL", color: Theme.sky }, { text: "GAME_SCENE_QUESTION_PANEL_QUESTION_DIFFICULTY_HARD", color: Theme.violet }, { text: "GAME_SCENE_QUESTION_PANEL_QUESTION_DIFFICULTY_EXPERT", color: Theme.wrong }]

            Rectangle {
                id: badge
                objectName: "goDifficultyBadge"
                visible: false
                width: content.width + 44
                height: 64
                radius: 32
                color: modelData.color

                Row {
                    id: content
                    x: 22
                    height: parent.height
                    spacing: 4

                    Repeater {
                        model: index + 1        // more stars for a harder question
                        Icon { anchors.verticalCenter: parent.verticalCenter; width: 34; name: "star"; tint: Theme.on(badge.color) }
                    }
                    PlainText {
                        height: parent.height
                        leftPadding: 8
                        font.pixelSize: Theme.small
                        color: Theme.on(badge.color)
                        LocalizedText { type: modelData.text; textCase: LocalizedText.TO_UPPER }
                    }
                }
            }
        }
    }
}
