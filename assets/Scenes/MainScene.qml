import QtQuick
import Brainwisp

MainSceneController {
    fillsParent: true

    TablePattern { anchors.fill: parent }
    SafeArea { objectName: "SafeArea" }
}
