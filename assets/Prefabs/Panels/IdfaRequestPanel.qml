import QtQuick
import Brainwisp

IdfaRequestLayout {
    fillsParent: true

    PageGround {}

    Confetti { objectName: "particles"; x: parent.width / 2; y: parent.height * 0.36 }
    Tile {
        x: (parent.width - width) / 2
        y: parent.height * 0.36 - 190
        width: 360
        height: 380
        radius: 72
        lip: 16
        face: Theme.violet
        inlay: "#73FFFFFF"
        Icon { anchors.centerIn: parent; width: 220; name: "gift" }
    }
    PlainText {
        objectName: "txtTitle"
        x: 80
        y: parent.height * 0.36 + 260
        width: parent.width - 160
        height: 100
        horizontalAlignment: Text.AlignHCenter
        font.pixelSize: Theme.hero
        smallest: 56
        LocalizedText { type: "IDFA_REQUEST_TITLE" }
    }
    PlainText {
        objectName: "txtDescription"
        x: 100
        y: parent.height * 0.36 + 390
        width: parent.width - 200
        height: 260
        horizontalAlignment: Text.AlignHCenter
        verticalAlignment: Text.AlignTop
        wrapMode: Text.Wrap
        running: true
        font.pixelSize: 48
        color: Theme.ice
        LocalizedText { type: "IDFA_REQUEST_DESC" }
    }
    TileButton {
        objectName: "btnContinue"
        x: (parent.width - width) / 2
        y: parent.height - 290
        width: 720
        size: TileButton.Play
        label.objectName: "txtBtnContinue"
        LocalizedText { type: "CONTINUE"; textCase: LocalizedText.TO_UPPER }
    }
}
