import QtQuick
import Brainwisp
import "." as Items

CombinedProductLayout {
    width: 1000
    height: whole.height + 410

    Rectangle { anchors.fill: parent; radius: 56; color: Theme.night }
    Items.ShopPromoItemLayout {
        id: whole
        objectName: "mWhole"
        LocalizedText { type: "BUY_ALL"; target: "buyText" }
    }
    Row {
        x: (parent.width - width) / 2
        y: whole.height + 26
        spacing: 12

        Items.CombinedProductItemLayout { objectName: "mCombinedProductItemLayouts" }
        Items.CombinedProductItemLayout { objectName: "mCombinedProductItemLayouts" }
        Items.CombinedProductItemLayout { objectName: "mCombinedProductItemLayouts" }
    }
}
