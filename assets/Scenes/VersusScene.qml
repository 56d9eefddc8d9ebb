import QtQuick
import Brainwisp
import "../Prefabs/Panels" as Panels

VersusSceneController {
    fillsParent: true

    TablePattern { anchors.fill: parent }
    SafeArea {
        objectName: "SafeArea"

        // The scene shows one of these panels at a time; every dialog opens above them
        Item {
            anchors.fill: parent

            Panels.VersusQuestionPanel { objectName: "mVersusQuestionPanel" }
            Panels.VersusPanel { objectName: "mVersusPanel" }
        }
    }
}
