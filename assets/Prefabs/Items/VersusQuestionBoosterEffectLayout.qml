import QtQuick
import Brainwisp
import "." as Items

VersusQuestionBoosterEffectLayout {
    id: boosters
    width: 1000
    height: 194

    Row {
        spacing: 20

        Repeater {
            model: 4
            Items.InstantBoosterLayout { objectName: "mBoosterLayout"; width: (boosters.width - 60) / 4 }
        }
    }
}
