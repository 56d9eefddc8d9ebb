import QtQuick
import Brainwisp

// Makes a button of a whole tile; the word on it tells what it does.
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
