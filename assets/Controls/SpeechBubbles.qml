import QtQuick
import Brainwisp

// The bubbles over a player's card, for what that player says: an emote, a sticker or a phrase.
Item {
    property real textY

    id: bubbles
    width: parent.width

    Rectangle {
        objectName: "mStickerBubble"
        x: (bubbles.width - width) / 2
        width: 160
        height: 160
        radius: Theme.corner(40)
        scale: 0
        color: Theme.paper
        Icon { objectName: "imgSticker"; anchors.centerIn: parent; width: 136 }
    }
    Bubble {
        objectName: "mEmojiBubble"
        x: -44
        y: -4
        width: 112
        height: 112
        transformOrigin: Item.Right
        scale: 0
        Icon { objectName: "imgEmoji"; anchors.centerIn: parent; width: 80 }
    }
    Bubble {
        objectName: "mTextMessageBubble"
        x: (bubbles.width - width) / 2
        y: bubbles.textY
        width: 220
        height: message.height + 40
        pointsUp: true
        transformOrigin: Item.Top
        scale: 0

        PlainText {
            id: message
            objectName: "txtMessageBubble"
            x: 14
            y: 14
            width: 192
            height: Math.min(implicitHeight, 120)
            wrapMode: Text.Wrap
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: 34
            lineHeight: 0.9
            color: Theme.ink
        }
    }
}
