import QtQuick
import Brainwisp

VersusOptionsLayout {
    id: options
    width: 120
    height: 128

    IconButton { objectName: "btnOpenOptions"; anchors.fill: parent; icon: "menu" }
    MenuFrame {
        menuWidth: 560
        closeButton { objectName: "btnHide"; width: options.width; height: options.height }

        MenuEntry {
            objectName: "btnResign"
            icon: "flag"
            LocalizedText { type: "VERSUS_PANEL_OPTIONS_RESIGN" }
        }
    }
}
