import QtQuick
import Brainwisp
import "../Items" as Items

FriendRequestListPopup {
    id: popup
    fillsParent: true

    PopupFrame {
        gives: true
        boxWidth: Math.min(980, popup.width - 100)
        boxHeight: Math.min(1400, popup.height - 300)
        titleLabel.data: LocalizedText { type: "FRIENDS_PANEL_REQUESTS_POPUP_TITLE" }

        Items.FriendListLayout {
            objectName: "friendListLayout"
            y: 150
            width: parent.width
            height: parent.height - y - 30
            ofRequests: true
        }
        PlainText {
            objectName: "goNoFriendRequest"
            anchors.centerIn: parent
            width: parent.width - 120
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
            color: Theme.ice
            visible: false
            LocalizedText { type: "SOCIAL_PAGE_NO_FRIEND_REQUESTS" }
        }
    }
}
