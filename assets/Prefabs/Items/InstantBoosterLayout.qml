import QtQuick
import Brainwisp

InstantBoosterLayout {
    id: slot
    width: 180
    height: 194

    BoosterTile {
        width: slot.width
        height: slot.height
        look: slot.look
        hasName: false
        face: isDull ? Theme.felt : slot.clearsObstacles ? Theme.right : Theme.blue
    }
    Finger { objectName: "softTutorialAnim"; visible: false; x: 100; y: 90 }
}
