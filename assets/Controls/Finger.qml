import QtQuick
import Brainwisp

// A hand that taps on something for as long as it is shown, or shows another clip. Its fingertip is at the top left.
TutorialHand {
    width: 150
    height: 150

    Icon {
        width: 150
        name: "👆🏽"
        rotation: -24
        transformOrigin: Item.TopLeft
    }
}
