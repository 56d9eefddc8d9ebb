import QtQuick
import Brainwisp
import "../Prefabs/Panels" as Panels

GameSceneController {
    fillsParent: true

    TablePattern { anchors.fill: parent }
    SafeArea {
        objectName: "SafeArea"

        // The scene shows one of these panels at a time; every dialog opens above them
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
