import QtQuick
import Brainwisp

VersusAutoBoosterLayout {
    id: layout
    width: 484
    height: 256

    AutoBoosterTile {
        width: layout.width
        height: layout.height
        LocalizedText { type: "GAME_SCENE_AUTO_BOOSTER_TITLE"; target: "title" }
        LocalizedText { type: "GAME_SCENE_AUTO_BOOSTER_INFO"; target: "info" }
    }
}
