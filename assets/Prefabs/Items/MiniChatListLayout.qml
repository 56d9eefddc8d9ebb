import QtQuick
import Brainwisp

MiniChatListLayout {
    Rectangle { anchors.fill: parent; radius: 48; color: Theme.night }
}
