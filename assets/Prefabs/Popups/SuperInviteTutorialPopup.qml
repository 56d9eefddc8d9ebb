import QtQuick
import Brainwisp
import "../Items" as Items

SuperInviteTutorialPopup {
    fillsParent: true

    PopupFrame {
        gives: true
        boxHeight: 1576
        closeButton.visible: false

        PlainText {
            objectName: "txtTitle"
            x: 60
            y: 48
            width: parent.width - 120
            height: 150
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
            font.pixelSize: 64
            smallest: 46
        }
        PlainText {
            objectName: "txtDesc"
            x: 70
            y: 206
            width: parent.width - 140
            height: 130
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
            font.pixelSize: 46
            smallest: 38
            color: Theme.ice
        }
        PlainText {
            objectName: "txtCardUpperTitle"
            x: 70
            y: 344
            width: parent.width - 140
            height: 60
            horizontalAlignment: Text.AlignHCenter
            smallest: 34
        }
        // Drawn as one picture: scaled down piece by piece, the card would show seams
        Item {
            x: (parent.width - width) / 2
            y: 410
            width: card.width
            height: card.y + card.height
            transformOrigin: Item.Top
            scale: 0.72
            layer { enabled: true; smooth: true; mipmap: true }

            Items.SwipeCardLayout { id: card; objectName: "mSwipeCardLayout"; y: 80 }
        }
        Items.SuperInviteButtonsLayout {
            objectName: "mButtons"
            x: (parent.width - width) / 2
            y: 1316
        }
    }
}
