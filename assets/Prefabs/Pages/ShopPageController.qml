import QtQuick
import Brainwisp
import "../Items" as Items

ShopPageController {
    id: page
    fillsParent: true

    Items.ShopSectionsLayout {
        objectName: "mSections"
        y: header.height
        width: page.width
        height: page.height - y
    }
    Items.MainHeaderLayout { id: header; objectName: "mMainHeaderLayout"; width: page.width }
}
