import QtQuick
import Brainwisp
import "../Items" as Items

ShopPopup {
    id: popup
    fillsParent: true

    PopupFrame {
        id: frame
        gives: true
        boxWidth: Math.min(1000, popup.width - 2 * Theme.margin)
        boxHeight: Math.min(sections.y + sections.contentHeight * sections.scale + 40, popup.height - 300)
        container.y: (popup.height + header.height - container.height) / 2
        titleLabel { objectName: "txtTitle"; y: 44; height: 90 }

        Items.ShopSectionsLayout {
            id: sections
            objectName: "mSections"
            x: 20
            y: 124
            width: 1067
            height: (parent.height - y - 40) / scale
            scale: (parent.width - 40) / width          // the cards are laid out for this width
            transformOrigin: Item.TopLeft
        }
    }
    Items.MainHeaderLayout {
        id: header
        objectName: "mMainHeaderLayout"
        width: parent.width
        opacity: frame.container.opacity
    }
}
