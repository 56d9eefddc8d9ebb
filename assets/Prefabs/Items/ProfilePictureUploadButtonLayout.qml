import QtQuick
import Brainwisp

ProfilePictureUploadButtonLayout {
    id: cell
    width: 226
    height: width + 6

    Touchable {
        id: button
        objectName: "btnItem"
        anchors.fill: parent
        scale: 1 - 0.04 * button.dip

        Rectangle {
            objectName: "emptyObj"
            anchors.fill: parent
            radius: 48
            color: Theme.felt
            border { width: 6; color: Theme.seam }

            component Sign: Icon {
                anchors.horizontalCenter: parent.horizontalCenter
                y: 0.12 * cell.width
                width: 0.4 * cell.width
            }
            Sign { visible: !lock.visible && !gem.visible; name: "camera"; tint: Theme.ice }
            Sign { id: lock; objectName: "lockIcon"; name: "lock"; tint: Theme.ice }
            Sign { id: gem; objectName: "gemIcon"; name: "gem" }
            PlainText {
                x: 14
                y: 0.54 * cell.width
                width: parent.width - 28
                height: 0.4 * cell.width
                horizontalAlignment: Text.AlignHCenter
                wrapMode: Text.Wrap
                font.pixelSize: 34
                smallest: 28
                lineHeight: 0.9
                color: Theme.ice
                LocalizedText { type: "ITEM_PROFILE_UPLOAD" }
            }
        }
        Item {
            objectName: "filledObj"
            anchors.fill: parent

            Picture { objectName: "filledImage"; anchors.fill: parent; cutRadius: 48 }
        }
        Rectangle {
            objectName: "pendingObject"
            anchors.horizontalCenter: parent.horizontalCenter
            y: 0.05 * cell.width
            width: 0.46 * cell.width
            height: width
            radius: width / 2
            color: Theme.night
            border { width: 6; color: Theme.seam }

            Icon { anchors.centerIn: parent; width: 0.6 * parent.width; name: "clock"; tint: Theme.ice }
        }
    }
}
