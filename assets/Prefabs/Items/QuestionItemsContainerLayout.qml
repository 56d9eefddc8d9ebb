import QtQuick
import Brainwisp
import "." as Items

QuestionItemsContainerLayout {
    width: 1080
    height: 740

    ScrollArea {
        id: area
        objectName: "srQuestions"
        anchors.fill: parent

        WheelHandler {}     // takes a wheel's steps, which would leave it between two rounds

        // Its children count their places from the middle of the lower edge.
        Item {
            x: area.width / 2
            y: area.contentHeight

            Prototype { objectName: "goRoundQuestionItemRef"; Items.RoundQuestionItemLayout {} }
        }
    }
}
