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

        // Takes the scrolling of a wheel or a touchpad, which would stop the list between two rounds
        WheelHandler { acceptedDevices: PointerDevice.AllDevices }

        // The places of its children are relative to the middle of the content's lower edge.
        Item {
            x: area.width / 2
            y: area.contentHeight

            Prototype { objectName: "goRoundQuestionItemRef"; Items.RoundQuestionItemLayout {} }
        }
    }
}
