import QtQuick
import Brainwisp
import "../Items" as Items

AddFriendPopup {
    component Hint: PlainText {
        x: 80
        width: parent.width - 160
        height: 190
        horizontalAlignment: Text.AlignHCenter
        wrapMode: Text.Wrap
        running: true
        color: Theme.inkSoft
    }

    id: popup
    fillsParent: true

    PopupFrame {
        boxHeight: 1200
        titleLabel.data: LocalizedText { type: "ADD_FRIEND_POPUP_TITLE" }

        Hint { y: 140; height: 60; LocalizedText { type: "ADD_FRIEND_POPUP_DESC" } }
        // Slides out from behind the field when the entered text is too short
        Rectangle {
            objectName: "mAlertContainer"
            x: 110
            y: field.y + field.height - height
            width: field.width - 60
            height: 66
            radius: 24
            color: Theme.wrong
            PlainText { anchors { fill: parent; leftMargin: 20; rightMargin: 20 } horizontalAlignment: Text.AlignHCenter; font.pixelSize: 36; smallest: 28; LocalizedText { type: "ADD_FRIEND_POPUP_TOO_SHORT" } }
        }
        Field {
            id: field
            objectName: "ifNickname"
            x: 80
            y: 230
            width: parent.width - 160 - 136
            LocalizedText { type: "ADD_FRIEND_POPUP_INPUT_PLACEHOLDER"; target: "placeholder" }
        }
        IconButton { objectName: "btnSearch"; x: parent.width - 80 - width; y: 230; width: 120; height: 120; icon: "search" }

        Hint { objectName: "mIdInfoText"; y: 380; LocalizedText { type: "ADD_FRIEND_POPUP_ID_INFO" } }
        Hint { objectName: "mNoResultAlert"; y: 380; visible: false; LocalizedText { type: "ADD_FRIEND_POPUP_NO_MATCH" } }
        Items.SearchResultItemLayout { objectName: "mSearchResultItemLayout"; x: 80; y: 386; width: parent.width - 160; visible: false }

        Rectangle {
            x: 80
            y: 600
            width: parent.width - 160
            height: 120
            radius: 36
            color: Theme.sunk
            Row {
                anchors.centerIn: parent
                spacing: 20
                PlainText { height: 60; running: true; color: Theme.inkSoft; LocalizedText { type: "ADD_FRIEND_POPUP_MY_ID" } }
                PlainText { objectName: "txtMyId"; height: 60; font.pixelSize: 52; color: Theme.ink }
            }
        }
        TileButton {
            objectName: "btnSendInvite"
            x: 80
            y: 760
            width: parent.width - 160
            size: TileButton.L
            icon: "share"
            LocalizedText { type: "ADD_FRIEND_POPUP_INVITE_WITH_LINK" }
        }
        TileButton {
            objectName: "btnLoginFacebook"
            x: 80
            y: 970
            width: parent.width - 160
            height: 150
            face: Theme.blue
            icon: "facebook"
            label.objectName: "txtLoginFacebookButton"
        }
    }
    SocialLinker { objectName: "mSocialLinker" }
}
