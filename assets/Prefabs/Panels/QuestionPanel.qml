import QtQuick
import Brainwisp
import "../Items" as Items
import "." as Panels

QuestionPanel {
    readonly property real column: Math.min(1000, width - 2 * Theme.margin)

    id: panel
    fillsParent: true

    PageGround {}
    IgnoreSafeArea {
        width: parent.width
        height: 290
        changeBottom: false

        Rectangle { anchors.fill: parent; color: Theme.night }
    }
    Items.QuestionCard {
        objectName: "mQuestion"
        x: (parent.width - width) / 2
        y: 476
        width: panel.column
        height: answers.y - 64 - y
    }
    Items.AnswersLayout {
        id: answers
        objectName: "mAnswers"
        x: (parent.width - width) / 2
        y: parent.height - 890
        width: panel.column
    }
    // A bar at the lower edge, behind which mud that drips from the answers disappears
    IgnoreSafeArea {
        y: parent.height - height
        width: parent.width
        height: 254
        changeTop: false

        Rectangle { anchors.fill: parent; color: Theme.night }
    }
    Items.QuestionBoostersLayout {
        objectName: "mBoosters"
        x: (parent.width - panel.column) / 2
        y: parent.height - 230
        width: panel.column - 220
    }
    Items.TimerLayout {
        objectName: "mTimerLayout"
        x: (parent.width - width) / 2
        y: 316
        width: panel.column
    }
    Items.PlayerStripLayout { objectName: "mPlayers"; width: parent.width }
    Items.MatchChatLayout {
        id: chat
        objectName: "mChat"
        analyticsEvent: "question_panel"
        x: (parent.width + panel.column) / 2 - width
        y: parent.height - 230
        width: 180
        height: 194
        drawer {
            x: (panel.width - chat.drawer.width) / 2 - chat.x
            y: -48 - chat.drawer.height
            transformOrigin: Item.BottomRight
        }
    }
    Panels.TutorialPanel { objectName: "mTutorialPanel" }
}
