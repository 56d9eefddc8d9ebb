import QtQuick
import Brainwisp

VersusSceneController {
    fillsParent: true

    TablePattern { anchors.fill: parent }
    SafeArea { objectName: "SafeArea" }
}
