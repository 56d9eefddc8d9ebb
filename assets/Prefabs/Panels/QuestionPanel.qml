import QtQuick
import Brainwisp

QuestionPanel {
    fillsParent: true

    TablePattern { anchors.fill: parent }
}
