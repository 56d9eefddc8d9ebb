import QtQuick
import Brainwisp

// The frame of a popup that gives coins for one action: the action's icon before rays of light, a title, and room for a large button.
PopupFrame {
    property string icon
    readonly property real buttonY: 510
    property alias coin: coin

    id: gift
    gives: true
    headroom: 330
    boxHeight: buttonY + 176 + 60
    behind: Icon { objectName: "imgLight"; x: gift.boxWidth / 2 - 330; y: -330; width: 660; name: "Rays" }
    titleLabel {
        objectName: "txtTitle"
        x: 80
        y: 200
        width: gift.boxWidth - 160
        height: 260
        wrapMode: Text.Wrap
        font.pixelSize: 68
        smallest: 48
    }

    Tile {
        x: (parent.width - width) / 2
        y: -180
        width: 320
        height: 336
        radius: 64
        lip: 16
        face: Theme.violet
        inlay: "#73FFFFFF"

        Icon { anchors.centerIn: parent; width: 190; name: gift.icon }
    }
    Icon { id: coin; x: parent.width / 2 + 70; y: 30; width: 150; name: "coin" }
}
