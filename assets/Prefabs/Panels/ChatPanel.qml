import QtQuick
import Brainwisp

ChatPanel {
    fillsParent: true

    TablePattern { anchors.fill: parent }
    PageHeader { LocalizedText { type: "VERSUS_CHAT_PANEL_TITLE_INFO"; target: "title" } }
}
