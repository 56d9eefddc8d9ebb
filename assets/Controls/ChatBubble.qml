import QtQuick
import Brainwisp

// A message of a chat: a small title with the sender or the time, above a text or a picture.
Tile {
    property real room: 832                     // the greatest width that the bubble may have
    property alias title: title
    property alias words: words
    property alias picture: picture
    property real aside: 0                      // width that stays free beside the title
    readonly property real textRoom: Math.min(832, room) - 80

    id: bubble
    width: Math.max(title.width + aside, picture.visible ? picture.width - 10 : words.width) + 80
    height: lines.height + (picture.visible ? 65 : 80)
    lip: 8

    Column {
        id: lines
        x: picture.visible ? 30 : 40
        y: 30

        PlainText {
            id: title
            width: Math.min(implicitWidth, bubble.textRoom - bubble.aside)
            height: 38
            verticalAlignment: Text.AlignTop
            font.pixelSize: Theme.count
            color: Theme.textOn(bubble.face) === Theme.chalk ? Theme.ice : Theme.ink
        }
        PlainText {
            id: words
            width: Math.min(implicitWidth, bubble.textRoom)
            running: true
            wrapMode: Text.Wrap
            elide: Text.ElideNone
            font.pixelSize: Theme.body
            lineHeight: 1.05
            color: Theme.textOn(bubble.face)
        }
        Icon { id: picture; visible: false; transformOrigin: Item.TopLeft }
    }
}
