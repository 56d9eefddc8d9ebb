import QtQuick
import Brainwisp

// This item is a point without a size: the mark is centred on it, and the mark's bubble opens on the outer side.
RoundQuestionResultLayout {
    component Mark: Rectangle {
        property alias icon: icon

        anchors.fill: parent
        radius: width / 2
        border { width: 6; color: Theme.night }
        Icon { id: icon; anchors.centerIn: parent; width: 56 }
    }
    property bool isLeft

    id: result
    y: 85

    Touchable {
        objectName: "btnThis"
        x: -50
        y: -50
        width: 100
        height: 100

        Mark { objectName: "goCorrectIcon"; color: Theme.right; icon { name: "check"; tint: Theme.ink } }
        Mark { objectName: "goWrongIcon"; color: Theme.wrong; icon.name: "close" }
        Mark { objectName: "goQuestionMark"; color: Theme.seam; icon.name: "help" }
    }
    Item {
        objectName: "rtBoostersAndPointsPopup"
        x: result.isLeft ? -66 - width : 66
        y: 100 - height
        width: points.width
        height: points.height
        scale: 0
        transformOrigin: result.isLeft ? Item.Right : Item.Left

        Rectangle { x: result.isLeft ? parent.width - 24 : -12; y: parent.height - 118; width: 36; height: 36; rotation: 45; color: Theme.paper }
        BoostersAndPointsLayout {
            id: points
            objectName: "mBoostersAndPointsLayout"
            width: 148
            height: isExtraLife ? 350 : 275

            Tile {
                anchors.fill: parent
                radius: 32
                lip: 8
                face: Theme.paper

                Column {
                    anchors.centerIn: parent
                    spacing: 8

                    Icon { anchors.horizontalCenter: parent.horizontalCenter; visible: points.isExtraLife; width: 66; name: "❤️" }
                    PlainText {
                        objectName: "txtScore"
                        width: 128
                        height: 56
                        horizontalAlignment: Text.AlignHCenter
                        font.pixelSize: Theme.head
                        color: Theme.ink
                    }
                    Icon { objectName: "imgBooster1"; anchors.horizontalCenter: parent.horizontalCenter; width: 84 }
                    Icon { objectName: "imgBooster2"; anchors.horizontalCenter: parent.horizontalCenter; width: 84 }
                }
            }
        }
    }
}
