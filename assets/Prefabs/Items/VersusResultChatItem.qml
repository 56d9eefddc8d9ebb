import QtQuick
import Brainwisp
import "." as Items

VersusResultChatItemLayout {
    component Side: Item {
        property alias avatar: avatar
        property alias nickname: nickname
        property string slots
        property string icons

        width: 280
        height: 320

        Items.AvatarView { id: avatar; x: 70; width: 140 }
        PlainText { id: nickname; y: 156; width: parent.width; height: 50; horizontalAlignment: Text.AlignHCenter; font.pixelSize: Theme.small; smallest: 28 }
        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 216
            spacing: 10
            Repeater {
                model: 5
                Rectangle {
                    objectName: slots
                    width: 50
                    height: 50
                    radius: 25
                    color: Theme.night
                    Icon { objectName: icons; anchors.centerIn: parent; width: 36; name: "👑" }
                }
            }
        }
    }

    id: row
    width: 1000
    height: 440

    Tile {
        anchors.fill: parent
        face: Theme.violet
        radius: 48

        PlainText {
            y: 24
            width: parent.width
            height: 60
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: Theme.label
            color: Theme.chalk
            LocalizedText { type: "VERSUS_CHAT_RESULT_ITEM_TITLE" }
        }
        Side { x: 30; y: 108; avatar { objectName: "avMyPlayer"; ring: Theme.you } nickname.objectName: "txtMyUsername"; slots: "mMyRoundResultItems"; icons: "goMyWinIcons" }
        Side { x: parent.width - width - 30; y: 108; avatar.objectName: "avOppPlayer"; nickname.objectName: "txtOppUsername"; slots: "mOppRoundResultItems"; icons: "goOppWinIcons" }

        Rectangle {
            x: (parent.width - width) / 2
            y: 112
            width: 320
            height: 140
            radius: 44
            color: Theme.night
            PlainText { objectName: "txtMyTotalScore"; width: 130; height: 140; horizontalAlignment: Text.AlignRight; font.pixelSize: 84 }
            PlainText { x: 130; width: 60; height: 140; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 84; text: "–" }
            PlainText { objectName: "txtOppTotalScore"; x: 190; width: 130; height: 140; horizontalAlignment: Text.AlignLeft; font.pixelSize: 84 }
        }
        PlainText {
            x: 320
            y: 262
            width: parent.width - 640
            height: 46
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: Theme.count
            color: Theme.ice
            LocalizedText { type: "VERSUS_OPPONENTS_ALL_GAMES" }
        }
        PlainText { objectName: "txtMyHeadToHeadScore"; x: 320; y: 308; width: parent.width / 2 - 350; height: 56; horizontalAlignment: Text.AlignRight; font.pixelSize: Theme.label }
        PlainText { x: 320; y: 308; width: parent.width - 640; height: 56; horizontalAlignment: Text.AlignHCenter; font.pixelSize: Theme.label; text: "–" }
        PlainText { objectName: "txtOppHeadToHeadScore"; x: parent.width / 2 + 30; y: 308; width: parent.width / 2 - 350; height: 56; horizontalAlignment: Text.AlignLeft; font.pixelSize: Theme.label }
        PlainText { objectName: "txtTime"; y: 370; width: parent.width; height: 40; horizontalAlignment: Text.AlignHCenter; running: true; font.pixelSize: Theme.count; color: Theme.ice }
    }
}
