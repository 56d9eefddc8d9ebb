import QtQuick
import Brainwisp

// A hand that taps on something for as long as it is shown. Its fingertip is at the top left.
Icon {
    id: finger
    width: 150
    name: "👆🏽"
    rotation: -24
    transformOrigin: Item.TopLeft

    SequentialAnimation on scale {
        running: finger.visible
        loops: Animation.Infinite
        NumberAnimation { from: 1; to: 0.82; duration: 260; easing.type: Easing.InOutQuad }
        NumberAnimation { from: 0.82; to: 1; duration: 260; easing.type: Easing.InOutQuad }
        PauseAnimation { duration: 380 }
    }
}
