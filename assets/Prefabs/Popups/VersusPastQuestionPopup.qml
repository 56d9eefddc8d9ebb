import QtQuick
import Brainwisp
import "../Items" as Items

VersusPastQuestionPopup {
    fillsParent: true

    PopupFrame {
        id: frame
        gives: true
        boxWidth: Math.min(960, width - 2 * Theme.margin)
        boxHeight: extra.visible ? 1500 : 1330

        PlainText {
            objectName: "txtHeader"
            x: 90
            y: 44
            width: parent.width - 180
            height: 76
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: Theme.title
        }
        Items.QuestionCard {
            objectName: "mQuestion"
            x: 40
            y: 190
            width: parent.width - 80
            height: 450
        }
        Items.AnswersLayout {
            objectName: "mAnswers"
            x: 40
            y: 694
            width: parent.width - 80
        }
        TileButton {
            id: extra
            objectName: "btnExtraLifeQuestion"
            x: (parent.width - width) / 2
            y: 1324
            face: Theme.violet
            icon: "❤️"
            LocalizedText { type: "VERSUS_EXTRA_LIFE_BUTTONS" }
        }
    }
}
