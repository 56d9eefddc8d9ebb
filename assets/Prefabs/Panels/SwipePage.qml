import QtQuick
import Brainwisp
import "../Items" as Items

SwipePageController {
    component Price: Rectangle {
        property alias label: label

        y: 248
        width: 148
        height: 62
        radius: 31
        color: Theme.night
        border { width: 3; color: Theme.felt }

        Row {
            anchors.centerIn: parent
            spacing: 10
            Icon { anchors.verticalCenter: parent.verticalCenter; width: 40; name: "gem" }
            PlainText { id: label; anchors.verticalCenter: parent.verticalCenter; font.pixelSize: 38 }
        }
    }
    // Shown while a card is pulled to one side: a sign for that choice, where the card was, and a frame around the button for the same choice
    component Approach: Item {
        property alias face: tile.face
        property alias icon: sign.name
        property alias tileX: tile.x
        property Item button

        width: page.width
        height: page.height
        opacity: 0
        layer.enabled: opacity > 0 && opacity < 1

        Tile {
            id: tile
            y: deck.y + deck.height / 2 - 206
            width: 290
            height: 310
            radius: 80
            lip: 20
            inlay: "#99FFFFFF"

            Icon { id: sign; anchors.centerIn: parent; width: 190; tint: Theme.ink }
        }
        Rectangle {
            x: holder.x + button.x - 18
            y: holder.y + button.y - 18
            width: button.width + 36
            height: button.height + 36
            radius: 84
            color: "transparent"
            border { width: 10; color: Theme.chalk }
        }
    }

    id: page
    fillsParent: true

    IgnoreSafeArea {
        width: page.width
        height: page.height
        TablePattern { anchors.fill: parent; ground: Theme.zindleTable; track: Theme.zindleTrack }
    }
    PlainText {
        x: 170
        y: 146
        width: page.width - 340
        height: 100
        horizontalAlignment: Text.AlignHCenter
        font.pixelSize: 56
        smallest: 40
        LocalizedText { type: "VERSUS_SWIPE_PAGE_TITLE_1V1" }
    }
    IconButton { objectName: "btnRandom"; x: page.width - 136; y: 152; width: 112; height: 120; face: Theme.violet; icon: "🎲"; iconSize: 72 }
    Items.MainHeaderLayout { objectName: "mMainHeaderLayout"; width: page.width }
    Items.SwipeLoadingAnim {
        objectName: "goLoadingAnim"
        scale: 0
        x: (page.width - width) / 2
        y: deck.y + (deck.height - height) / 2
    }

    Item {
        readonly property real large: Math.min(284, (width - 488) / 2)
        readonly property real gap: (width - 416 - 2 * large) / 3

        id: holder
        objectName: "btnsHolder"
        x: (page.width - width) / 2
        y: page.height - 450
        width: Math.min(1080, page.width)
        height: 320
        visible: false

        IconButton { id: undo; objectName: "btnUndo"; x: 40; y: 56; width: 168; height: 172; radius: 48; icon: "refresh"; iconSize: 84 }
        Price { objectName: "goCostUndo"; x: 50; label.objectName: "txtUndoCost" }
        Rectangle {
            objectName: "goFreeUndo"
            x: 50
            y: 248
            width: 148
            height: 62
            radius: 31
            color: Theme.night
            border { width: 3; color: Theme.felt }
            PlainText { x: 16; width: parent.width - 32; height: parent.height; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 38; smallest: 26; LocalizedText { type: "SWIPE_PAGE_FREE_TEXT" } }
        }
        IconButton { id: pass; objectName: "btnDislike"; x: 208 + holder.gap; y: 20; width: holder.large; height: 240; radius: 64; face: Theme.sky; icon: "close"; iconSize: 130 }
        IconButton { id: duel; objectName: "btnLike"; x: 208 + 2 * holder.gap + holder.large; y: 20; width: holder.large; height: 240; radius: 64; face: Theme.you; icon: "versus"; iconSize: 150 }
        IconButton { objectName: "btnSuperLike"; x: holder.width - 208; y: 56; width: 168; height: 172; radius: 48; face: Theme.violet; icon: "star"; iconSize: 84 }
        Price { x: holder.width - 198; label.objectName: "txtSuperLikeCost" }
    }
    Item {
        objectName: "goTutorialBG"
        width: page.width
        height: page.height
        visible: false

        IgnoreSafeArea {
            width: page.width
            height: page.height
            Rectangle { anchors.fill: parent; color: Theme.dim }
        }
        MultiPointTouchArea { anchors.fill: parent }      // takes every touch, so that nothing below can be pressed
        Item { objectName: "shownBtnsHolder"; x: holder.x; y: holder.y; width: holder.width; height: holder.height }
    }
    SwipeDeck {
        id: deck
        objectName: "mDeck"
        x: (page.width - width) / 2
        y: 296
        width: 760
        height: page.height - 820

        Repeater {
            model: 3
            Items.SwipeCardLayout { objectName: "swipeCardLayouts"; height: deck.height; startsBelow: true }
        }
    }
    Approach { objectName: "cgRightApproach"; face: Theme.you; icon: "versus"; tileX: deck.x - 116; button: duel }
    Approach { objectName: "cgLeftApproach"; face: Theme.sky; icon: "close"; tileX: deck.x + deck.width - 174; button: pass }

    Item {
        objectName: "goSuperLike"
        anchors.centerIn: deck
        width: 720
        height: 720
        visible: false

        Icon { anchors.centerIn: parent; width: 720; name: "DuelBurst" }
        Icon { anchors.centerIn: parent; width: 300; name: "star"; tint: Theme.you }
    }
    Item {
        objectName: "goItsAMatch"
        width: page.width
        height: page.height
        visible: false

        IgnoreSafeArea {
            width: page.width
            height: page.height
            Rectangle { anchors.fill: parent; color: "#B3000F35" }
        }
        MultiPointTouchArea { anchors.fill: parent }
        PlainText {
            objectName: "txtItsAMatch"
            x: 40
            y: page.height / 2 - 460
            width: page.width - 80
            height: 160
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: 112
            smallest: 72
            color: Theme.you
        }
        Items.AvatarView { objectName: "avtMatchMine"; x: (page.width - width) / 2; y: page.height / 2 - 230; width: 380; ring: Theme.you }
        Items.AvatarView { objectName: "avtMatchOther"; x: (page.width - width) / 2; y: page.height / 2 - 230; width: 380 }
    }
    IconButton { objectName: "btnClose"; x: 24; y: 152; width: 112; height: 120; icon: "close" }
}
