import QtQuick
import Brainwisp

MatchHistoryPanel {
    component History: Item {
        property alias list: list
        property alias notice: notice

        width: tabs.width
        height: parent.height

        ScrollArea {
            anchors.fill: parent

            RecyclerView {
                id: list
                marginLeft: Math.max(Theme.margin, (tabs.width - 1000) / 2)
                marginRight: Math.max(Theme.margin, (tabs.width - 1000) / 2)
                marginTop: 16
                marginBottom: 60
                spacing: 26
            }
        }
        Column {
            id: notice
            x: (parent.width - width) / 2
            y: 460
            width: Math.min(860, parent.width - 2 * Theme.margin)
            spacing: 32
            visible: false

            Icon { anchors.horizontalCenter: parent.horizontalCenter; width: 160; name: "clock"; tint: Theme.seam }
            PlainText {
                width: parent.width
                horizontalAlignment: Text.AlignHCenter
                font.pixelSize: Theme.head
                LocalizedText { type: "MY_PROFILE_PANEL_MATCH_HISTORY_NO_ANY_MATCH" }
            }
        }
    }

    fillsParent: true

    PageGround {}
    TabView {
        id: tabs
        objectName: "tabView"
        anchors { fill: parent; topMargin: header.height }

        Item {
            objectName: "pages"
            y: 160
            width: tabs.width
            height: tabs.height - y

            History { list.objectName: "mClassicMatchHistoryListAdapter"; notice.objectName: "mNoClassicMatchHistoryTitle" }
            History { list.objectName: "mZindleMatchHistoryListAdapter"; notice.objectName: "mNoZindleMatchHistoryTitle" }
        }
        TabBar {
            x: (tabs.width - width) / 2
            y: 28
            width: Math.min(1000, tabs.width - 2 * Theme.margin)

            TabButton { LocalizedText { type: "HISTORY_PANEL_TRIVIA_BATTLE_MODE_TITLE" } }
            TabButton { LocalizedText { type: "HISTORY_PANEL_ZINDLE_MODE_TITLE" } }
        }
    }
    PageHeader { id: header; LocalizedText { type: "MY_PROFILE_PANEL_MATCH_HISTORY"; target: "title" } }
}
