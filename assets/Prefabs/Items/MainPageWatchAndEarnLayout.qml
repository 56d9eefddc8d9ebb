import QtQuick
import Brainwisp

MainPageWatchAndEarnLayout {
    width: button.width
    height: button.height

    SideButton {
        id: button
        objectName: "btnRewarded"
        icon: "🎬"
        plate.objectName: "timeContainer"
        plateLabel.objectName: "txtRemainingTime"
        LocalizedText { type: "WATCH" }
    }
}
