import QtQuick
import Brainwisp
import "../Items" as Items

TicketVideoPopup {
    // The place of a card, turned a little as if dealt by hand. Code moves only the card inside.
    component Slot: Item {
        width: 264
        height: 372

        Items.QodRewardCardLayout { objectName: "mRewardCard"; x: 18; y: 18; width: 228 }
    }

    fillsParent: true

    PopupFrame {
        id: frame
        gives: true
        boxHeight: row.y + row.height + 80

        PlainText {
            x: 80
            y: 54
            width: parent.width - 160
            height: 80
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: Theme.title
            smallest: 46
            LocalizedText { type: "SHOP_PAGE_TICKET_VIDEO_TITLE" }
        }
        PlainText {
            objectName: "txtDesc"
            x: 70
            y: 146
            width: parent.width - 140
            height: 110
            running: true
            wrapMode: Text.Wrap
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: Theme.body
            color: Theme.ice
            LocalizedText { type: "TICKET_VIDEO_POPUP_DESC" }
        }
        EvenGrid {
            id: cards
            objectName: "cardsContainer"
            x: (parent.width - width) / 2
            y: 290
            room: parent.width - 40

            Slot { rotation: -3 }
            Slot { rotation: 2 }
            Slot { rotation: -1.5 }
            Slot { rotation: 2.5 }
            Slot { rotation: -2 }
            Slot { rotation: 3 }
        }
        Item {
            id: row
            x: (parent.width - width) / 2
            y: cards.y + cards.height + 90
            width: 560
            height: 176

            Item {
                objectName: "buttonsContainer"
                width: row.width
                height: row.height

                TileButton {
                    objectName: "btnWatch"
                    anchors.fill: parent
                    size: TileButton.L
                    icon: "play"
                    LocalizedText { type: "WATCH"; textCase: LocalizedText.TO_UPPER }

                    Badge { objectName: "usageContainer"; color: Theme.night; label.objectName: "txtUsage"; scale: 1.3 }
                }
                TileButton {
                    objectName: "btnClaim"
                    anchors.fill: parent
                    size: TileButton.L
                    LocalizedText { type: "COLLECT"; textCase: LocalizedText.TO_UPPER }
                }
            }
        }
    }
}
