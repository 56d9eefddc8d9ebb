import QtQuick
import Brainwisp
import "." as Items

QuestionBoostersLayout {
    id: boosters
    height: 194

    Row {
        objectName: "mInstantBoostersContainer"
        spacing: 20

        Repeater {
            model: 4
            Items.InstantBoosterLayout { objectName: "mBoosterLayout"; width: (boosters.width - 60) / 4 }
        }
    }
}
