import QtQuick
import Brainwisp

VersusPastQuestionPopup {
    fillsParent: true

    PopupFrame { boxHeight: 1400 }
}
