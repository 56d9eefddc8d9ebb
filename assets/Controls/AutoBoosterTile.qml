import QtQuick
import Brainwisp

// The button that lets the game choose a booster. A wide one has everything in one line, a narrow one has its title above the rest.
// Code sets the colours of imgDepth, imgBaseBg and imgPriceBg.
Touchable {
    property alias title: title.text
    property alias info: info.text
    readonly property bool isLarge: height > 120
    readonly property bool isNarrow: width < 700
    readonly property real centre: isNarrow ? 156 : face.height / 2
    readonly property int radius: isLarge ? 48 : 28
    readonly property int lip: isLarge ? 14 : 8

    id: button
    objectName: "btnThis"

    Rectangle {
        objectName: "imgDepth"
        anchors.fill: parent
        radius: button.radius
    }
    Rectangle {
        id: face
        objectName: "imgBaseBg"
        y: button.dip * (button.lip - 2)
        width: parent.width
        height: parent.height - button.lip
        radius: button.radius

        Rectangle {
            visible: button.isLarge
            anchors { fill: parent; margins: 12 }
            radius: button.radius - 10
            color: "transparent"
            border { width: 3; color: "#99FFFFFF" }
        }
        Rectangle {
            objectName: "rtCircles"
            x: button.isNarrow ? 32 : button.isLarge ? 40 : 20
            y: button.centre - height / 2
            width: button.isNarrow ? 116 : button.isLarge ? 132 : 72
            height: width
            radius: Theme.corner(width / 2)
            color: Theme.rim(face.color)

            Icon { objectName: "imgBooster"; anchors.centerIn: parent; width: parent.width * 0.68 }
        }
        Icon {
            objectName: "rtArrows"
            x: price.x - width - 12
            y: button.centre - height / 2
            width: button.isLarge ? 52 : 40
            name: "next"
            tint: Theme.on(face.color)
        }
        PlainText {
            id: title
            x: button.isNarrow ? 40 : button.isLarge ? 204 : 110
            y: button.isNarrow ? 20 : button.isLarge ? 34 : 0
            width: button.isNarrow ? parent.width - 80 : price.x - 70 - x
            height: button.isLarge ? 72 : parent.height
            font.pixelSize: button.isLarge ? 58 : 44
            smallest: 36
            color: Theme.on(face.color)
        }
        PlainText {
            id: info
            visible: button.isLarge && !button.isNarrow
            x: 204
            y: 108
            width: price.x - 16 - x         // reaches under the arrow
            height: 44
            running: true
            font.pixelSize: 34
            smallest: 26
            color: Theme.on(face.color)
        }
        Rectangle {
            id: price
            objectName: "imgPriceBg"
            x: parent.width - width - (button.isNarrow ? 32 : button.isLarge ? 36 : 24)
            y: button.centre - height / 2
            width: button.isLarge && !button.isNarrow ? 190 : 170
            height: button.isLarge ? 100 : 62
            radius: button.isLarge ? 32 : 22

            Row {
                objectName: "mPriceContainer"
                anchors.centerIn: parent
                height: 50
                spacing: 10

                Icon { objectName: "imgCurrency"; y: 2; width: 46 }
                PlainText { objectName: "txtPrice"; height: 50; font.pixelSize: 44; color: Theme.on(price.color) }
            }
            PlainText {
                objectName: "goFreeText"
                anchors { fill: parent; margins: 8 }
                horizontalAlignment: Text.AlignHCenter
                font.pixelSize: 42
                smallest: 28
                color: Theme.on(price.color)
                LocalizedText { type: "GAME_SCENE_BOOSTER_FREE_TEXT" }
            }
        }
    }
    Rectangle {
        objectName: "goOverlay"
        anchors.fill: parent
        radius: button.radius
        color: "#A6000F35"
    }
    Badge { objectName: "goInsufficientBalanceBadge"; text: "!" }
}
