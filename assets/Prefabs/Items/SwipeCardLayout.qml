import QtQuick
import Brainwisp
import "." as Items

SwipeCardLayout {
    // An explanation that covers one of the first cards
    component Lesson: Rectangle {
        readonly property real middle: height / 2 - 9 + Math.max(0, card.more) / 2      // the middle of the text, which covers the name
        property alias arrowTurn: arrow.rotation
        property alias title: title.type
        property alias text: text.type

        objectName: "goTutorialCards"
        width: card.width
        height: card.height
        radius: 64
        color: "#CC000F35"
        visible: false

        Icon { id: arrow; x: (parent.width - width) / 2; y: parent.height / 2 - 330; width: 200; name: "next"; tint: Theme.you }
        Rectangle {
            x: 30
            y: parent.middle - 100
            width: parent.width - 60
            height: 236
            radius: 50
            color: Theme.night
        }
        PlainText {
            x: 40
            y: parent.middle - 80
            width: parent.width - 80
            height: 110
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: Theme.hero
            smallest: 56
            LocalizedText { id: title }
        }
        PlainText {
            x: 40
            y: parent.middle + 40
            width: parent.width - 80
            height: 70
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: 52
            smallest: 38
            color: Theme.ice
            LocalizedText { id: text }
        }
    }
    property bool startsBelow: false                    // the card waits below the screen until code moves it up
    readonly property real more: height - 1100          // additional height on higher screens

    id: card
    width: 760
    height: 1100

    DragArea {
        objectName: "rtCard"
        y: card.startsBelow ? 1920 : 0
        width: card.width
        height: card.height

        Tile {
            objectName: "imgCoverBack"
            anchors.fill: parent
            radius: 64
            lip: 18
            rim: face

            Picture { objectName: "imgCover"; anchors.fill: parent; cutRadius: 64 }
            Rectangle {
                anchors { fill: parent; margins: 14 }
                radius: 52
                color: "transparent"
                border { width: 4; color: "#73FFFFFF" }
            }
            Touchable {
                objectName: "btnProfile"
                x: (parent.width - width) / 2
                y: 76 + Math.max(0, card.more / 2)
                width: 430 + Math.min(0, card.more)
                height: width * 1.06

                Items.AvatarView { objectName: "avatarView"; width: parent.width }
                Rectangle {
                    objectName: "imgOnlineDot"
                    x: parent.width * 0.854 - 30
                    y: x
                    width: 60
                    height: 60
                    radius: 30
                    color: Theme.right
                    border { width: 9; color: Theme.night }
                }
            }
            IconButton { objectName: "btnInstagram"; x: 40; y: 52; width: 112; height: 116; face: Theme.night; icon: "camera" }
            IconButton { objectName: "btnReport"; x: parent.width - 152; y: 52; width: 112; height: 116; face: Theme.night; icon: "flag" }

            Item {
                y: card.more
                width: parent.width

                Rectangle {
                    x: 44
                    y: 534
                    width: parent.width - 88
                    height: 126
                    radius: 50
                    color: Theme.night
                    PlainText { objectName: "txtName"; x: 36; width: parent.width - 72; height: parent.height; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 62; smallest: 40 }
                }
                Rectangle {
                    x: 56
                    y: 448
                    width: 116
                    height: 106
                    radius: 53
                    color: Theme.night
                    border { width: 7; color: Theme.chalk }
                    PlainText { objectName: "txtLevel"; x: 14; width: parent.width - 28; height: parent.height; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 52; smallest: 34 }
                }
                LeaguePlate { objectName: "goLeagueContainer"; x: 44; y: 684; width: 398 }
                Rectangle {
                    x: 466
                    y: 684
                    width: parent.width - x - 44
                    height: 124
                    radius: 40
                    color: Theme.night
                    Icon { x: 20; y: 28; width: 68; name: "trophy" }
                    PlainText { objectName: "txtTrophy"; x: 96; width: parent.width - x - 12; height: parent.height; font.pixelSize: 48; smallest: 34; color: Theme.you }
                }
                Items.CategoryTray { x: 30; y: 846; width: parent.width - 60 }
            }
            Lesson { title: "TUTORIAL_SWIPE_CARD_SWIPE_RIGHT_TITLE"; text: "TUTORIAL_SWIPE_CARD_SWIPE_RIGHT_DESC" }
            Lesson {
                arrowTurn: 180
                title: "TUTORIAL_SWIPE_CARD_SWIPE_LEFT_TITLE"
                text: "TUTORIAL_SWIPE_CARD_SWIPE_LEFT_DESC"

                TileButton {
                    objectName: "btnTutorialSkip"
                    x: (parent.width - width) / 2
                    y: parent.height - height - 78
                    face: Theme.sky
                    LocalizedText { type: "TUTORIAL_SWIPE_CARD_COMPLETE_BUTTON" }
                }
            }
        }
        Tile {
            objectName: "superlikeContainer"
            x: (parent.width - width) / 2
            y: -50
            width: 660
            height: 96
            radius: 44
            face: Theme.violet
            visible: false

            Icon { x: 26; y: 12; width: 62; name: "star"; tint: Theme.you }
            PlainText { objectName: "txtSuperlikeName"; x: 104; width: parent.width - x - 30; height: parent.height; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 46; smallest: 34 }
        }
    }
}
