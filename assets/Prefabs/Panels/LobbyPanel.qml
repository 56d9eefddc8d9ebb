import QtQuick
import Brainwisp

LobbyPanel {
    fillsParent: true

    TablePattern { anchors.fill: parent }
}
