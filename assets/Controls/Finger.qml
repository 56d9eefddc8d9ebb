import QtQuick
import Brainwisp

// An animated hand, which taps while it is shown; code may play another gesture. Its fingertip is at the top left.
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
