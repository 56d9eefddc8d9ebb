import QtQuick
import Brainwisp

TutorialPanel {
    id: panel
    fillsParent: true

    // The dark layer with one hole: a rectangle whose very wide border is dark.
    Item {
        objectName: "imgReverseMask"
        transformOrigin: Item.TopLeft

        Rectangle {
            readonly property int far: GraphicsInfo.api === GraphicsInfo.Software ? 0 : 4000     // without a graphics card, such a border takes a second

            x: -far
            y: -far
            width: parent.width + 2 * far
            height: parent.height + 2 * far
            radius: 56 + far
            color: "transparent"
            border { width: far; color: Theme.dim }
        }
        Rectangle { x: -8; y: -8; width: parent.width + 16; height: parent.height + 16; radius: 64; color: "transparent"; border { width: 8; color: Theme.you } }
    }
    // The dark layer is painted here instead if it has no hole or several ones, or if there is no graphics card.
    PaintLayer { objectName: "mPaintedMask"; x: -200; y: -200; width: panel.width + 400; height: panel.height + 400 }

    Tile {
        objectName: "messageRect"
        x: (panel.width - width) / 2
        width: Math.min(900, panel.width - 2 * Theme.margin)
        height: 300
        radius: 56
        lip: 16
        face: Theme.paper
        inlay: Theme.paperRim

        PlainText {
            objectName: "txtMessage"
            x: 290
            width: parent.width - x - 50
            height: parent.height
            wrapMode: Text.Wrap
            running: true
            font.pixelSize: 52
            smallest: 40
            lineHeight: 1.1
            color: Theme.ink
        }
        Icon { x: -6; y: -50; width: 300; name: "Wisp" }
    }
    Icon { objectName: "arrowObj"; x: (panel.width - width) / 2; y: (panel.height - height) / 2; width: 380; name: "down"; tint: Theme.you; visible: false }
    TutorialHand {
        objectName: "handObj"
        x: panel.width / 2
        y: panel.height / 2
        width: 380
        height: 380
        transformOrigin: Item.TopLeft
        visible: false

        Icon { width: 380; name: "👆🏽"; rotation: -24; transformOrigin: Item.TopLeft }
    }
}
