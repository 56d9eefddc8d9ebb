import QtQuick
import Brainwisp

// A button that covers a whole tile, with a plate that names what the button does.
Touchable {
    property alias text: word.text

    id: button
    anchors.fill: parent

    Chip {
        id: word
        x: (parent.width - width) / 2
        y: parent.height - height - 36 + button.dip * 10
        color: Theme.sky
        border { width: 5; color: Theme.night }
    }
}
