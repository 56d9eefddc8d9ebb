import QtQuick
import Brainwisp

// As large as the answer below it, whose text shows through the clear middle
IceBooster {
    id: block
    z: 1
    width: parent ? parent.width : 1000
    height: 176

    Picture {
        x: -16
        y: -10
        width: block.width + 32
        height: 236
        source: "Obstacles/Ice"
    }
    // The cracks spread from where the ice is weakest, to both sides.
    Item {
        objectName: "rtCrackMask"
        x: 0.7 * (block.width - width)
        y: -10
        width: 0
        height: 236
        transformOrigin: Item.TopLeft
        clip: true

        Picture {
            x: -16 - parent.x
            width: block.width + 32
            height: 236
            source: "Obstacles/Cracks"
        }
    }
    Touchable {
        objectName: "btnBooster"
        anchors.fill: parent
    }
}
