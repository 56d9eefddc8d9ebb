import QtQuick
import Brainwisp
import "." as Items

MainPageProfile {
    property alias hasMenu: menu.visible

    id: strip
    height: 144

    Touchable {
        id: profile
        objectName: "btnOpenMyProfile"
        width: strip.width - (menu.visible ? 148 : 0)
        height: strip.height

        Tile {
            anchors.fill: parent
            face: Theme.blue
            radius: 44
            lip: 8
            sunk: profile.dip

            Picture { objectName: "imgCover"; anchors.fill: parent; cutRadius: 44 }
            Rectangle {
                id: plate
                objectName: "imgNicknameBg"
                x: 72
                y: 20
                width: Math.min(470, parent.width - 90)
                height: 58
                radius: 29
                color: Theme.night

                PlainText {
                    objectName: "txtNickname"
                    x: 92
                    width: parent.width - 120
                    height: parent.height
                    font.pixelSize: 38
                    smallest: 30
                    color: Theme.on(plate.color)
                }
            }
            Rectangle {
                objectName: "imgExperienceOuter"
                x: plate.x
                y: 88
                width: plate.width
                height: 34
                radius: 17
                color: Theme.blue

                ProgressBar {
                    objectName: "imgExperienceProgress"
                    anchors { fill: parent; margins: 3; leftMargin: 84 }
                    fill.objectName: "imgExperienceInner"
                }
            }
            Items.AvatarView { objectName: "profilePictureContainer"; x: 8; y: -6; width: 144; ring: Theme.you }
            Rectangle {
                x: 96
                y: 84
                width: Math.max(64, level.implicitWidth + 28)
                height: 64
                radius: 32
                color: Theme.night
                border { width: 5; color: Theme.you }
                PlainText { id: level; objectName: "txtLevelValue"; anchors.centerIn: parent; font.pixelSize: Theme.count }
            }
            Badge { objectName: "miniProfileDot"; text: "!"; visible: false }
        }
    }
    IconButton {
        id: menu
        objectName: "btnOpenOptions"
        x: strip.width - width
        width: 128
        height: strip.height
        icon: "menu"
        Badge {
            objectName: "optionsMenuDot"
            label.objectName: "txtOptionsCount"
            visible: false
            opacity: strip.children[strip.children.length - 1] == menu ? 1 : 0      // hidden while the menu is open, whose close button covers this one
        }
    }
}
