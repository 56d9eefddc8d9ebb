import QtQuick
import Brainwisp
import "../Items" as Items

EnergyRefillPopup {
    fillsParent: true

    RefillFrame {
        id: frame
        sign: "energy"
        buyButton { label.objectName: "txtBuyAmount"; currency: "gem" }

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
    Items.MainHeaderLayout {
        objectName: "mMainHeaderLayout"
        width: parent.width
        opacity: frame.container.opacity
    }
}
