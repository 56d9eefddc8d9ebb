import QtQuick
import Brainwisp

// A switch that is on or off. Code sets the text and, for each state, the colour of text and knob. The plate, the sign and the knob's place
// follow from that colour.
Touchable {
    property alias text: label.text
    property alias label: label
    property alias knob: knob
    readonly property color plate: Theme.under(knob.color)
    readonly property bool isOn: plate === Theme.night

    id: control
    width: 250
    height: 92

    Rectangle {
        anchors.fill: parent
        radius: Theme.corner(46)
        color: control.plate
        border { width: 4; color: control.isOn ? Theme.seam : Theme.paperRim }
    }
    Rectangle {
        id: knob
        x: control.isOn ? control.width - width - 10 : 10
        y: 10
        width: 72
        height: 72
        radius: Theme.corner(36)
        color: Theme.right

        Behavior on x { NumberAnimation { duration: 200; easing.type: Easing.OutQuint } }
        Icon {
            anchors.centerIn: parent
            width: 42
            name: control.isOn ? "check" : "minus"
            tint: Theme.on(knob.color)
        }
    }
    PlainText {
        id: label
        x: control.isOn ? 16 : 88
        width: 146
        height: control.height
        horizontalAlignment: Text.AlignHCenter
        font.pixelSize: 38
        smallest: 30
        color: knob.color
    }
}
