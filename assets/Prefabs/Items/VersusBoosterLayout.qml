import QtQuick
import Brainwisp

VersusBoosterLayout {
    id: slot
    width: 226
    height: 256

    BoosterTile {
        width: slot.width
        height: slot.height
        look: slot.look
        isPaper: true
        lacksGems: slot.lacksGems
    }
}
