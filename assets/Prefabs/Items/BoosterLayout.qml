import QtQuick
import Brainwisp

BoosterLayout {
    property bool hasName: true

    id: slot
    width: 226
    height: 258

    BoosterTile {
        width: slot.width
        height: slot.height
        look: slot.look
        hasName: slot.hasName
        spends: true
    }
}
