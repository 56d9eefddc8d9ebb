import QtQuick
import Brainwisp
import "../Prefabs/Panels" as Panels

VersusSceneController {
    fillsParent: true

    TablePattern { anchors.fill: parent }
    SafeArea {
        objectName: "SafeArea"

        // One of them is in front, below every dialog
        Item {
            anchors.fill: parent

            Panels.VersusQuestionPanel { objectName: "mVersusQuestionPanel" }
            Panels.VersusPanel { objectName: "mVersusPanel" }
        }
    }
}
