import QtQuick
import Brainwisp

ChatPanel {
    fillsParent: true

    TablePattern { anchors.fill: parent }
    PageHeader { LocalizedText { type: "CHAT"; target: "title" } }
}
