import QtQuick
import Brainwisp

MainPageWatchAndEarnLayout {
    width: button.width
    height: button.height

    SideButton {
        id: button
        objectName: "btnRewarded"
        icon: "🎬"
        plate.visible: false
        LocalizedText { type: "WATCH" }
    }
}
