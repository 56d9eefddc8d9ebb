import QtQuick
import Brainwisp

AutoBoosterLayout {
    id: layout
    width: 1000
    height: 196

    AutoBoosterTile {
        width: layout.width
        height: layout.height
        spends: true
        LocalizedText { type: "GAME_SCENE_AUTO_BOOSTER_TITLE"; target: "title" }
        LocalizedText { type: "GAME_SCENE_AUTO_BOOSTER_INFO"; target: "info" }
    }
}
