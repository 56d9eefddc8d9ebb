import QtQuick
import Brainwisp

// The frame of a popup that offers more of a currency, for a video or by a purchase. The currency's sign stands on top of the box, and
// the frame's children stand below the two offers.
PopupFrame {
    default property alias more: column.data
    property alias sign: sign.name
    property alias buyButton: buy

    id: frame
    gives: true
    headroom: 400
    boxHeight: 370 + column.height + 80
    behind: Icon { objectName: "imgLight"; x: frame.boxWidth / 2 - 400; y: -400; width: 800; name: "Rays" }

    Icon {
        id: sign
        x: (parent.width - width) / 2
        y: -264
        width: 460
    }
    PlainText {
        objectName: "txtTitle"
        x: 50
        y: 236
        width: parent.width - 100
        height: 90
        horizontalAlignment: Text.AlignHCenter
        font.pixelSize: 68
        smallest: 50
    }
    Column {
        id: column
        x: 60
        y: 370
        width: parent.width - 120
        spacing: 30

        OfferTile {
            id: watch
            objectName: "watchContainer"
            height: 300
            face: Theme.blue
            desc.objectName: "txtWatchDesc"

            TileButton {
                objectName: "btnWatch"
                label.objectName: "txtWatchButton"
                x: (parent.width - width) / 2
                y: 108
                width: 560
                height: 152
                size: TileButton.L
                icon: "play"
            }
        }
        OfferTile {
            objectName: "buyContainer"
            height: 290
            face: watch.visible ? Theme.violet : Theme.felt
            rim: watch.visible ? Theme.rim(Theme.violet) : Theme.felt
            inlay: watch.visible ? "#59FFFFFF" : "transparent"
            desc.objectName: "txtBuyDesc"

            TileButton {
                id: buy
                objectName: "btnBuy"
                label.font.pixelSize: 60
                x: (parent.width - width) / 2
                y: 108
                width: 560
                height: 140
                face: watch.visible ? Theme.paper : Theme.you
            }
        }
    }
}
