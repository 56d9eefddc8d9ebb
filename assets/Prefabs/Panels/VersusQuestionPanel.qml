import QtQuick
import Brainwisp

VersusQuestionPanel {
    fillsParent: true

    PageGround {}
}
