import QtQuick
import Brainwisp

AddFacebookFriendsPopup {
    id: popup
    fillsParent: true

    PopupFrame {
        gives: true
        boxHeight: Math.min(1400, popup.height - 300)
        titleLabel.data: LocalizedText { type: "FACEBOOK_FRIENDS"; textCase: LocalizedText.TO_UPPER }

        ScrollArea {
            x: 40
            y: 180
            width: parent.width - 80
            height: parent.height - y - 50
            RecyclerView { objectName: "srFriends"; spacing: 20 }
        }
        PlainText {
            objectName: "mNoAnyFriendsContainer"
            anchors.centerIn: parent
            width: parent.width - 120
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
            color: Theme.ice
            LocalizedText { type: "FRIENDS_PANEL_NO_FRIEND_TITLE" }
        }
    }
}
