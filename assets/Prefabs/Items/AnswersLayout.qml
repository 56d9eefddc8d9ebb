import QtQuick
import Brainwisp
import "." as Items

AnswersLayout {
    id: answers
    width: 1000
    height: 596

    Repeater {
        model: 3
        Items.AnswerButtonLayout { objectName: "mAnswerButton"; y: 210 * index; width: answers.width }
    }
}
