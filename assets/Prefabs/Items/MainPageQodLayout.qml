import QtQuick
import Brainwisp

MainPageQodLayout {
    width: button.width
    height: button.height

    SideButton {
        id: button
        objectName: "btnPlay"
        icon: "❓"
        plate.objectName: "timerBG"
        plateLabel.objectName: "txtTimer"
        LocalizedText { type: "MAIN_PAGE_SIDE_QUESTION" }
    }
}
