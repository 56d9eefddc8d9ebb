import QtQuick
import Brainwisp

SwipeOutPopup {
    // One way to get more cards: their number, and the button for it
    component Way: OfferTile {
        property alias count: count
        property alias button: button

        height: 290

        CardBack { x: 64; y: 102; width: 96; rotation: -8; face: Theme.night }
        PlainText {
            id: count
            x: 184
            y: 104
            width: button.x - x - 20
            height: 140
            font.pixelSize: 72
            smallest: 40
        }
        TileButton {
            id: button
            x: parent.width - width - 50
            y: 104
            width: 400
            height: 144
        }
    }

    fillsParent: true

    PopupFrame {
        id: frame
        gives: true
        headroom: 280
        boxHeight: 336 + ways.height + 70

        CardBack { x: parent.width / 2 - 240; y: -160; rotation: -16 }
        CardBack { x: parent.width / 2 + 40; y: -160; rotation: 16 }
        CardBack { x: parent.width / 2 - 100; y: -200 }
        PlainText {
            x: 60
            y: 140
            width: parent.width - 120
            height: 90
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: 68
            smallest: 50
            LocalizedText { type: "SWIPE_OUT_POPUP_TITLE" }
        }
        PlainText {
            x: 60
            y: 234
            width: parent.width - 120
            height: 64
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: 46
            smallest: 38
            color: Theme.ice
            LocalizedText { type: "SWIPE_OUT_POPUP_DESC" }
        }
        Column {
            id: ways
            x: 60
            y: 336
            width: parent.width - 120
            spacing: 28

            Way {
                id: watch
                objectName: "watchContainer"
                face: Theme.blue
                desc.data: LocalizedText { type: "SWIPE_OUT_POPUP_AD_DESC" }
                count.objectName: "txtAdDesc"
                button { objectName: "btnWatch"; icon: "play"; data: LocalizedText { type: "SWIPE_OUT_POPUP_WATCH_BUTTON"; textCase: LocalizedText.TO_UPPER } }
            }
            Way {
                objectName: "buyContainer"
                face: Theme.violet
                desc.data: LocalizedText { type: "SWIPE_OUT_POPUP_BUY_DESC" }
                count.objectName: "txtBuyDesc"
                button { objectName: "btnBuy"; face: watch.visible ? Theme.paper : Theme.you; currency: "gem"; label { objectName: "txtBuyCost"; font.pixelSize: 60 } }
            }
            TileButton {
                objectName: "btnRandom"
                width: parent.width
                height: 144
                face: Theme.sky
                icon: "versus"
                LocalizedText { type: "VERSUS_LIST_ITEM_RANDOM_MATCH" }
            }
        }
    }
}
