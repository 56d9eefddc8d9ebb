import QtQuick
import Brainwisp
import "." as Items

// A player's avatar, points and name, as both kinds of matches in the match history show them.
Touchable {
    objectName: "btnItem"
    anchors.fill: parent

    Items.AvatarView { objectName: "imgAvatar"; x: (parent.width - width) / 2; y: 14; width: 116 }
    Rectangle {
        x: (parent.width - width) / 2
        y: 146
        width: 132
        height: 50
        radius: 25
        color: Theme.night

        PlainText {
            objectName: "txtScore"
            anchors { fill: parent; leftMargin: 10; rightMargin: 10 }
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: 38
            smallest: 28
        }
    }
    PlainText {
        objectName: "txtNickname"
        x: 4
        y: 198
        width: parent.width - 8
        height: 46
        horizontalAlignment: Text.AlignHCenter
        font.pixelSize: 34
        smallest: 30
    }
}
