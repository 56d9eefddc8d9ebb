import QtQuick
import Brainwisp

GameEndPanel {
    fillsParent: true

    TablePattern { anchors.fill: parent }
}
