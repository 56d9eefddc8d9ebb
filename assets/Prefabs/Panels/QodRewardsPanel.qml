import QtQuick
import Brainwisp
import "../Items" as Items

QodRewardsPanel {
    readonly property real pitch: (Math.min(1080, width) - 42) / 3
    readonly property real rowHeight: (height - 904) / 2       // extra height goes between the rows

    // The place of a card, turned a little as if dealt by hand. Code moves only the card inside.
    component Slot: Item {
        property real drop: 0

        width: panel.pitch
        height: panel.rowHeight

        Items.QodRewardCardLayout { objectName: "mRewardCard"; x: parent.width * 0.084; y: 10 + parent.drop; width: parent.width * 0.832 }
    }

    id: panel
    fillsParent: true

    PageGround {}
    Icon { x: (parent.width - width) / 2; y: 800 - width / 2; width: 2800; name: "Rays"; opacity: 0.3 }

    EvenGrid {
        id: cards
        objectName: "cardsContainer"
        x: (parent.width - width) / 2
        y: 550 + panel.rowHeight - height / 2
        room: panel.pitch * 3 + 10

        Slot { rotation: -3 }
        Slot { rotation: 2; drop: 30 }
        Slot { rotation: -1.5 }
        Slot { rotation: 2.5 }
        Slot { rotation: -2; drop: 30 }
        Slot { rotation: 3 }
    }

    Item {
        objectName: "mStartingCountDownContainer"
        visible: false
        anchors.fill: parent

        Item {
            objectName: "mStartingCountDownInner"
            x: (parent.width - width) / 2
            y: (parent.height - height) / 2 + 60
            width: 480
            height: 480

            Rectangle { anchors.fill: parent; radius: 240; color: Theme.night }
            Picture { objectName: "imgStartingCountDownFill"; anchors.fill: parent; source: "Ring"; fill: Picture.CLOCKWISE }
            PlainText {
                objectName: "txtStartingCountDown"
                anchors.fill: parent
                horizontalAlignment: Text.AlignHCenter
                font.pixelSize: 220
            }
        }
    }
    Item { objectName: "midPoint"; x: parent.width / 2; y: 520 }

    // Each item that code moves lies in another one, which keeps its place in the layout.
    Item {
        x: (parent.width - width) / 2
        y: 136
        width: Math.min(800, parent.width - 280)
        height: 168

        Item {
            objectName: "mTitleContainer"
            width: parent.width
            height: parent.height

            Tile {
                anchors.fill: parent
                radius: 56
                lip: 14
                inlay: Theme.seam

                PlainText {
                    objectName: "txtTitle"
                    x: 44
                    width: parent.width - 88
                    height: parent.height
                    horizontalAlignment: Text.AlignHCenter
                    font.pixelSize: 80
                    smallest: 40
                }
            }
        }
    }
    Item {
        x: (parent.width - width) / 2
        y: 330
        width: Math.min(1000, parent.width - 2 * Theme.margin)
        height: 170

        PlainText {
            objectName: "txtDesc"
            width: parent.width
            height: parent.height
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
            lineHeight: 0.95
            font.pixelSize: Theme.hero
            smallest: 56
        }
    }
    Item {
        x: (parent.width - width) / 2
        y: parent.height - 286
        width: 720
        height: 216

        Item {
            id: buttons
            objectName: "mButtonsContainer"
            width: parent.width
            height: parent.height

            TileButton {
                objectName: "btnPlay"
                anchors.fill: parent
                size: TileButton.Play
                LocalizedText { type: "PLAY"; textCase: LocalizedText.TO_UPPER }
            }
            TileButton {
                id: ticketPlay
                objectName: "btnTicketPlay"
                anchors.fill: parent
                size: TileButton.Play
                currency: "ticket"
                label.objectName: "txtTicketPlayAmount"

                Badge { color: Theme.night; label.objectName: "txtUsageCountLeft"; scale: 1.3 }
            }
            TileButton {
                objectName: "btnClaim"
                anchors.fill: parent
                size: TileButton.Play
                LocalizedText { type: "COLLECT"; textCase: LocalizedText.TO_UPPER }
            }
            PlainText {
                objectName: "txtFreeTimer"
                x: -130
                y: ticketPlay.visible ? -92 : 20
                width: parent.width + 260
                height: ticketPlay.visible ? 76 : 176
                horizontalAlignment: Text.AlignHCenter
                font.pixelSize: ticketPlay.visible ? 48 : 64
                smallest: 40
                color: Theme.ice
            }
        }
    }

    Items.MainHeaderLayout { objectName: "mHeaderLayout"; width: parent.width }
    IconButton { objectName: "btnClose"; x: 16; y: 148; width: 112; height: 120; icon: "close" }
}
