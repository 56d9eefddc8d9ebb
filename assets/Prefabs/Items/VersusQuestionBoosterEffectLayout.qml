import QtQuick
import Brainwisp
import "." as Items

VersusQuestionBoosterEffectLayout {
    height: 194

    Row {
        spacing: 20

        Repeater {
            model: 4
            Items.InstantBoosterLayout { objectName: "mBoosterLayout" }
        }
    }
}
