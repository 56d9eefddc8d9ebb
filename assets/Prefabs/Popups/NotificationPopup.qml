import QtQuick
import Brainwisp

NotificationPopup {
    component Disc: Rectangle { anchors.fill: parent; radius: width / 2 }
    component Glyph: Icon { x: (parent.width - width) / 2; y: (parent.height - height) / 2; tint: Theme.ink }

    fillsParent: true

    Item {
        id: banner
        objectName: "mPopupRectTransform"
        x: (parent.width - width) / 2
        y: -height
        width: Math.min(1000, parent.width - 80)
        height: 132

        Touchable {
            id: button
            objectName: "btnPopup"
            anchors.fill: parent

            Tile {
                anchors.fill: parent
                radius: 44
                sunk: button.dip

                Item {
                    x: 24
                    anchors.verticalCenter: parent.verticalCenter
                    width: 92
                    height: 92

                    Disc {
                        objectName: "mFriendRequestAlertContainer"
                        color: Theme.right
                        Glyph { objectName: "mPlusIcon"; name: "plus" }
                    }
                    Disc {
                        objectName: "mNotificationAlertContainer"
                        color: Theme.you
                        Glyph { objectName: "imgSoundWavesLeft"; x: 8; width: 20; name: "Banner/Wave" }
                        Glyph { objectName: "imgSoundWavesLeft"; x: 0; width: 28; name: "Banner/Wave" }
                        Glyph { objectName: "imgSoundWavesRight"; x: 64; width: 20; name: "Banner/Wave" }
                        Glyph { objectName: "imgSoundWavesRight"; x: 64; width: 28; name: "Banner/Wave" }
                        Glyph { objectName: "mBellIcon"; name: "Banner/Bell"; width: 50; transformOrigin: Item.Top }
                        Glyph { objectName: "mBellKnobIcon"; name: "Banner/BellKnob"; width: 50; transformOrigin: Item.Top }
                    }
                    Disc {
                        objectName: "mQuestionRateAlertContainer"
                        color: Theme.sky
                        Glyph { objectName: "mQuestionRateLikeIcon"; name: "thumb" }
                        Glyph { objectName: "mQuestionRateDislikeIcon"; name: "thumb"; rotation: 180 }
                    }
                    Disc {
                        objectName: "mVersusAlertContainer"
                        color: Theme.violet
                        visible: false
                        Glyph { objectName: "mVersusIcon"; name: "versus"; tint: Theme.chalk }
                    }
                }
                PlainText {
                    objectName: "txtAlert"
                    x: 140
                    width: parent.width - x - 32
                    height: parent.height
                    wrapMode: Text.WordWrap
                    maximumLineCount: 2
                    lineHeight: 0.95
                    font.pixelSize: Theme.body
                    smallest: 34
                }
            }
        }
    }
}
