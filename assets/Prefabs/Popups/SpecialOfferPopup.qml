import QtQuick
import Brainwisp
import "../Items" as Items

SpecialOfferPopup {
    fillsParent: true

    PopupFrame {
        id: frame
        gives: true
        headroom: 270
        boxHeight: 1130
        behind: Icon { objectName: "imgLight"; x: frame.boxWidth / 2 - 340; y: -320; width: 680; name: "Rays" }

        Icon { x: (parent.width - width) / 2; y: -190; width: 270; name: "🎁" }
        Column {
            x: 60
            y: 130
            width: parent.width - 120
            spacing: 30

            OfferTile {
                height: 320
                face: Theme.violet
                desc.objectName: "txtAdTitle"

                TileButton {
                    objectName: "btnWatch"
                    x: (parent.width - width) / 2
                    y: 122
                    width: 560
                    height: 152
                    size: TileButton.L
                    icon: "play"
                    LocalizedText { type: "WATCH"; textCase: LocalizedText.TO_UPPER }
                }
            }
            OfferTile {
                height: 540
                face: Theme.night
                rim: Theme.night
                inlay: "transparent"
                desc.objectName: "txtBuyTitle"

                Items.CombinedProductItemLayout { objectName: "btnBuy"; x: (parent.width - width) / 2; y: 104; width: 560 }
                Item {
                    objectName: "noAdsPanel"
                    y: 464
                    width: parent.width
                    height: 56
                    PlainText { objectName: "txtNoAds"; anchors.fill: parent; horizontalAlignment: Text.AlignHCenter; color: Theme.you }
                }
            }
        }
    }
}
