import QtQuick
import Brainwisp

MainPageWheelLayout {
    width: button.width
    height: button.height

    SideButton {
        id: button
        objectName: "btnWheelOfFortune"
        icon: "🎡"
        plate.visible: false
        badge { objectName: "btnSpin"; text: "1" }
        LocalizedText { type: "MAIN_PAGE_SIDE_WHEEL" }

        Badge {
            objectName: "btnRewardedSpin"
            color: Theme.sky
            Icon { anchors.centerIn: parent; width: 30; name: "play"; tint: Theme.ink }
        }
    }
}
