import QtQuick
import Brainwisp

LoginSceneController {
    fillsParent: true

    TablePattern { anchors.fill: parent }
    SafeArea { objectName: "SafeArea" }
}
