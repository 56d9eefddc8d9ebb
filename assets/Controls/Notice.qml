import QtQuick
import Brainwisp

// A notice among the messages of a chat. It is flat, because it can't be pressed. Its child is the picture before the text, 72 wide.
Rectangle {
    default property alias picture: place.data
    property alias label: label
    readonly property real textRoom: (parent ? parent.width : 812) - 136

    id: notice
    anchors.horizontalCenter: parent ? parent.horizontalCenter : undefined
    width: 136 + label.width
    height: label.lineCount > 1 ? 116 : 88
    radius: Theme.corner(44)
    color: Theme.felt

    Item {
        id: place
        x: 12
        y: (notice.height - 72) / 2
        width: 72
        height: 72
    }
    PlainText {
        id: label
        x: 96
        width: Math.min(implicitWidth, notice.textRoom)
        height: notice.height
        wrapMode: Text.Wrap
        maximumLineCount: 2
        font.pixelSize: Theme.small
        lineHeight: 0.95
        color: Theme.on(notice.color)
    }
}
