import QtQuick
import Brainwisp

VersusQuickChatLayout {
    component Phrases: Column {
        width: (choices.width - 24) / 2
        spacing: 16
    }
    component Phrase: TileButton {
        width: parent ? parent.width : 100
        size: TileButton.S
        face: Theme.blue
        label.objectName: "txtMessage"
        label.smallest: 28
    }

    id: drawer

    ScrollArea {
        id: area
        anchors.fill: parent
        contentHeight: choices.height + 40

        Column {
            id: choices
            x: (area.width - width) / 2
            width: Math.min(1000, area.width - 80)
            spacing: 28

            Flow {
                width: parent.width
                spacing: 20
                Prototype {
                    objectName: "mStickerRef"
                    Touchable {
                        id: sticker
                        width: 150
                        height: 158
                        Tile {
                            anchors.fill: parent
                            face: Theme.blue
                            lip: 8
                            sunk: sticker.dip
                            Icon { objectName: "imgSticker"; anchors.centerIn: parent; width: 116 }
                        }
                    }
                }
            }
            Row {
                width: parent.width
                spacing: 24
                Phrases { Prototype { objectName: "mMessageRef1"; Phrase {} } }
                Phrases { Prototype { objectName: "mMessageRef2"; Phrase {} } }
            }
        }
    }
}
