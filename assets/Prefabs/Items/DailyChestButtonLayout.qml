import QtQuick
import Brainwisp

DailyChestButtonLayout {
    width: button.width
    height: button.height

    SideButton {
        id: button
        objectName: "btnOpenChestPopup"
        icon: "chest"
        progress.objectName: "rtBar"
        plateLabel.objectName: "txtBar"
        badge { objectName: "goClaim"; text: "!" }
        LocalizedText { type: "MAIN_PAGE_SIDE_CHEST" }
    }
}
