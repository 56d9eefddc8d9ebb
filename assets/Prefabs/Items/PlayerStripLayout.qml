import QtQuick
import Brainwisp
import "." as Items

PlayerStripLayout {
    readonly property int mostPlayers: 10

    id: strip
    width: 1080
    height: 290

    ScrollArea {
        objectName: "mPlayersScrollView"
        anchors.fill: parent
        clip: false                             // the players' bubbles stick out of this area
        flickableDirection: Flickable.HorizontalFlick

        Item {
            Repeater {
                model: strip.mostPlayers
                Rectangle { objectName: "mPlayerCardBg"; y: 70; width: 170; height: 174; radius: 28; color: Theme.table }
            }
        }
        Item {
            Repeater {
                model: strip.mostPlayers
                Items.QuestionPanelPlayerLayout { objectName: "mQuestionPanelPlayerLayout" }
            }
        }
        Item {
            Repeater {
                model: strip.mostPlayers
                PlainText {
                    id: rank
                    objectName: "mRankText"
                    y: 226
                    width: 52
                    height: 52
                    horizontalAlignment: Text.AlignHCenter
                    font.pixelSize: Theme.count
                    text: index + 1

                    Rectangle {
                        readonly property color plate: Theme.under(rank.color)

                        z: -1
                        anchors.fill: parent
                        radius: 26
                        color: plate
                        border { width: 4; color: plate === Theme.night ? rank.color : Theme.sky }
                    }
                }
            }
        }
    }
    // The avatars that fly to the countdown. Their places are relative to the middle, where the countdown stays when the width changes.
    Item {
        x: parent.width / 2

        Repeater {
            model: strip.mostPlayers
            Items.QuestionPanelTimerPlayerLayout { objectName: "mQuestionPanelTimerPlayerLayout" }
        }
    }
}
