import QtQuick
import Brainwisp

BoosterThrowingAnimation {
    width: 46
    height: 46

    Repeater {
        model: 5
        Rectangle {
            objectName: "trailRenderer"
            width: 26 - 4 * index
            height: width
            radius: width / 2
            color: Theme.ice
            opacity: 0.5 - 0.09 * index
        }
    }
    Icon { objectName: "image"; x: -69; y: -69; width: 184; scale: 0.25 }       // large, and scaled down, so that it is still sharp when code enlarges it
}
