import QtQuick
import Brainwisp

MugBooster {
    id: mug
    fillsParent: true
    z: 2

    MultiPointTouchArea { anchors.fill: parent }      // takes every touch, so that none reaches the answers

    Repeater {
        model: 3
        Item {
            objectName: "mRow"
            y: 210 * index
            z: -index                       // mud that drips from one answer covers the next one
            width: mug.width
            height: 176

            MudLayer {
                property string tag: "MUG_MASK"
                objectName: "mMug"
                x: -28
                y: -8
                width: parent.width + 56
                height: 512                 // room for the mud that drips
                isMirrored: index === 1
            }
        }
    }
}
