import QtQuick
import Brainwisp

// A block of ice, as large as the answer below it, whose text can be read through the clear middle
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
    // Code makes this item wider at each tap, so that it shows more of the cracks, to both sides.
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
