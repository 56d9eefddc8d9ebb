import QtQuick
import Brainwisp

// The frame of a popup that explains one booster.
PopupFrame {
    default property alias news: newsPlace.data     // its children stand above the booster's name

    id: frame
    gives: true
    headroom: 400
    boxHeight: texts.y + texts.height + 310
    closeButton.visible: false
    behind: Icon { objectName: "imgLight"; x: frame.boxWidth / 2 - 400; y: -400; width: 800; name: "Rays" }

    Rectangle {
        x: (parent.width - width) / 2
        y: -190
        width: 380
        height: 380
        radius: 190
        color: Theme.night
        border { width: 14; color: Theme.seam }
        Picture { objectName: "imgBooster"; anchors.centerIn: parent; width: 248; height: 248; keepAspect: true }
    }
    Column {
        id: texts
        x: 70
        y: 226
        width: parent.width - 2 * x
        spacing: 14

        Column { id: newsPlace; width: parent.width; bottomPadding: 28; visible: children.length > 0 }
        PlainText { objectName: "txtBoosterTitle"; width: parent.width; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 72; smallest: 50 }
        PlainText { objectName: "txtBoosterType"; width: parent.width; horizontalAlignment: Text.AlignHCenter; font.pixelSize: Theme.body; color: Theme.ice }
        PlainText {
            objectName: "txtBoosterInfo"
            width: parent.width
            topPadding: 14
            running: true
            wrapMode: Text.Wrap
            lineHeight: 1.1
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: 48
        }
    }
    TileButton {
        objectName: "btnContinue"
        x: 80
        y: parent.height - 66 - height
        width: parent.width - 160
        height: 188
        size: TileButton.L
        LocalizedText { type: "CONTINUE" }
    }
}
