import QtQuick
import Brainwisp
import "../Items" as Items

SuperInviteTutorialPopup {
    fillsParent: true

    PopupFrame {
        gives: true
        boxHeight: 1560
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
        Items.SwipeCardLayout {
            objectName: "mSwipeCardLayout"
            x: (parent.width - width) / 2
            y: 450
            transformOrigin: Item.Top
            scale: 0.72
        }
        Items.SuperInviteButtonsLayout {
            objectName: "mButtons"
            x: (parent.width - width) / 2
            y: 1300
        }
    }
}
