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

        // Takes what a wheel or a touchpad does, which would leave it between two rounds
        WheelHandler { acceptedDevices: PointerDevice.AllDevices }

        // Its children count their places from the middle of the lower edge.
        Item {
            x: area.width / 2
            y: area.contentHeight

            Prototype { objectName: "goRoundQuestionItemRef"; Items.RoundQuestionItemLayout {} }
        }
    }
}
