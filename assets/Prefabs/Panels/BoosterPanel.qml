import QtQuick
import Brainwisp

BoosterPanel {
    fillsParent: true

    TablePattern { anchors.fill: parent }
}
