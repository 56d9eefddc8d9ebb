import QtQuick
import Brainwisp

SplashSceneController {
    fillsParent: true

    TablePattern { anchors.fill: parent }
    SafeArea { objectName: "SafeArea" }
}
