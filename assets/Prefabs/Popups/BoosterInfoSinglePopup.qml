import QtQuick
import Brainwisp

BoosterInfoSinglePopup {
    fillsParent: true

    BoosterFrame {}
}
