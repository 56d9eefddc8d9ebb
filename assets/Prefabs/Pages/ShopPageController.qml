import QtQuick
import Brainwisp
import "../Items" as Items

ShopPageController {
    id: page
    fillsParent: true

    Items.ShopSectionsLayout {
        objectName: "mSections"
        y: header.height
        width: page.width / scale
        height: (page.height - y) / scale
        scale: Math.min(1, page.width / 1080)       // the cards are laid out for this width
        transformOrigin: Item.TopLeft
    }
    Items.MainHeaderLayout { id: header; objectName: "mMainHeaderLayout"; width: page.width }
}
