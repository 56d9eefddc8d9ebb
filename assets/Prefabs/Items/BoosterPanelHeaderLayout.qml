import QtQuick
import Brainwisp

BoosterPanelHeaderLayout {
    width: 480
    height: 128

    Purse { y: 29; width: 232; icon.name: "coin"; label.objectName: "txtCoinCount"; buyButton.visible: false; enabled: false }
    Purse { x: 248; y: 29; width: 232; icon.name: "gem"; label.objectName: "txtGemCount"; buyButton.visible: false; enabled: false }
}
