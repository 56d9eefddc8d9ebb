import QtQuick
import Brainwisp

GameSceneController {
    fillsParent: true

    TablePattern { anchors.fill: parent }
    SafeArea { objectName: "SafeArea" }
}
