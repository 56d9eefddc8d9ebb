import QtQuick
import Brainwisp
import "." as Items

// The drawer of a match's quick chat: phrases, and below them emotes and stickers. Code makes the drawer as high as the phrases need.
QuickChatLayout {
    // The height that phrases and pictures leave free, shared by the upper edge, the lower edge and the gap between them.
    readonly property real gap: (height - phrases.used - pictures.height) / 3

    component Phrase: TileButton {
        readonly property point anchorPoint: Qt.point(0.5, 1)
        height: 110
        size: TileButton.S
        face: Theme.blue
        radius: 32
        label.objectName: "txtMessage"
        label.smallest: 28
    }

    id: drawer
    width: 954
    height: pictures.height + 200
    transformOrigin: Item.Bottom

    Tile {
        objectName: "rtGameChatLayout"
        anchors.fill: parent
        transformOrigin: drawer.transformOrigin
        scale: 0
        enabled: false
        radius: 56
        lip: 14

        MultiPointTouchArea { anchors.fill: parent }
        Rectangle { anchors.fill: parent; radius: 56; color: "transparent"; border { width: 4; color: Theme.seam } }
        Item {
            readonly property real used: childrenRect.y + childrenRect.height - 55

            id: phrases
            width: parent.width
            y: drawer.gap - 55

            Prototype { objectName: "mSmallSendMessageRef"; Phrase { width: 284 } }
            Prototype { objectName: "mBigSendMessageRef"; Phrase { width: 594 } }
        }
        Item {
            id: pictures
            x: 27
            y: drawer.height - drawer.gap - height
            width: parent.width - 54
            height: Math.max(268, emotes.height)

            Items.EmojiPanel {
                id: emotes
                objectName: "mEmojiPanel"
                width: 520
                cellSize: 160
                smallCellSize: 120
            }
            Row {
                anchors.right: parent.right
                spacing: 12
                Repeater {
                    model: 3
                    Touchable {
                        id: sticker
                        objectName: "mStickerButton"
                        width: 112
                        height: pictures.height
                        Tile {
                            anchors.fill: parent
                            face: Theme.blue
                            sunk: sticker.dip
                            Icon { objectName: "imgSticker"; anchors.centerIn: parent; width: 104 }
                        }
                    }
                }
            }
        }
    }
}
