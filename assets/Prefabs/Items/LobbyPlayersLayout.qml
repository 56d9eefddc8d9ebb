import QtQuick
import Brainwisp
import "." as Items

LobbyPlayersLayout {
    width: 180

    Rectangle { anchors.fill: parent; radius: 56; color: Theme.night }
    ScrollArea {
        anchors { fill: parent; topMargin: 10; bottomMargin: 20 }
        contentHeight: seats.height + 20

        Column {
            id: seats
            y: 20

            Repeater {
                model: 10
                Items.LobbyFriendProfileLayout { objectName: "mFriendItem"; number: index + 1 }
            }
        }
    }
}
