import QtQuick
import Brainwisp
import "../Items" as Items

EnergyRefillPopup {
    fillsParent: true

    PopupFrame {
        id: frame
        gives: true
        headroom: 400
        boxHeight: 370 + offers.height + 80
        behind: Icon { objectName: "imgLight"; x: frame.boxWidth / 2 - 400; y: -400; width: 800; name: "Rays" }

        Icon {
            x: (parent.width - width) / 2
            y: -264
            width: 460
            name: "energy"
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
            id: offers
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
                    objectName: "btnBuy"
                    label { objectName: "txtBuyAmount"; font.pixelSize: 60 }
                    x: (parent.width - width) / 2
                    y: 108
                    width: 560
                    height: 140
                    face: watch.visible ? Theme.paper : Theme.you
                    currency: "gem"
                }
            }
            PlainText {
                objectName: "txtInfo"
                width: parent.width
                running: true
                wrapMode: Text.Wrap
                lineHeight: 1.3
                horizontalAlignment: Text.AlignHCenter
                font.pixelSize: 42
            }
        }
    }
    Items.MainHeaderLayout {
        objectName: "mMainHeaderLayout"
        width: parent.width
        opacity: frame.container.opacity
    }
}
