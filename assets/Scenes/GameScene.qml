import QtQuick
import Brainwisp
import "../Prefabs/Panels" as Panels

GameSceneController {
    fillsParent: true

    TablePattern { anchors.fill: parent }
    SafeArea {
        objectName: "SafeArea"

        // One of them is in front, below every dialog
        Item {
            objectName: "panels"
            anchors.fill: parent

            Panels.GameEndPanel { objectName: "mGameEndPanel" }
            Panels.LobbyPanel { objectName: "mLobbyPanel" }
            Panels.BoosterPanel { objectName: "mBoosterPanel" }
            Panels.QuestionPanel { objectName: "mQuestionPanel" }
            Panels.OpponentSearchPanel { objectName: "mOpponentSearchPanel" }
        }
    }
}
