import QtQuick
import Brainwisp
import "../Items" as Items

TicketRefillPopup {
    fillsParent: true

    RefillFrame {
        id: frame
        sign: "ticket"
        buyButton.label.objectName: "txtBuyButton"
    }
    Items.MainHeaderLayout {
        objectName: "mMainHeaderLayout"
        width: parent.width
        opacity: frame.container.opacity
    }
}
