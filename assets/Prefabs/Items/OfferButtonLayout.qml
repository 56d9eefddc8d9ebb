import QtQuick
import Brainwisp
import "." as Items

OfferButtonLayout {
    width: button.width
    height: button.height

    SideButton {
        id: button
        objectName: "btnOfferDetail"
        tile { objectName: "tile"; content: Items.MovingPicture { objectName: "picture" } }
        plate.visible: plateLabel.text !== ""       // the text is empty in the last minute
        plateLabel.objectName: "txtTimer"
        badge { objectName: "discount"; visible: true; label.objectName: "txtDiscountPercent" }
        LocalizedText { type: "MAIN_PAGE_SIDE_OFFER" }
    }
}
