import QtQuick
import Brainwisp
import "." as Items

ProfilePanelProfilePage {
    component Count: Item {
        property alias label: label
        property alias type: caption.type

        width: parent.width / 4
        height: parent.height

        PlainText { id: label; x: 8; y: 20; width: parent.width - 16; height: 60; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 50; smallest: 36 }
        PlainText {
            x: 8
            y: 82
            width: parent.width - 16
            height: 44
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: 34
            smallest: 28
            color: Theme.ice
            LocalizedText { id: caption }
        }
        Rectangle { visible: parent.x > 0; x: -1; y: 30; width: 3; height: 88; color: Theme.seam }
    }

    id: page

    ScrollArea {
        anchors.fill: parent
        contentHeight: contents.height
        scrollable: contentHeight > height

        Column {
            id: contents
            x: (page.width - width) / 2
            width: Math.min(1000, page.width - 2 * Theme.margin)
            topPadding: 40
            bottomPadding: 32
            spacing: 36

            Items.ProfileCardLayout { objectName: "profileCardLayout"; width: parent.width }
            Tile {
                width: parent.width
                height: 156
                radius: 40
                lip: 8

                Row {
                    anchors.fill: parent
                    Count { label.objectName: "txtTrophyCount"; type: "MY_PROFILE_PANEL_CURRENT_TROPHY" }
                    Count { label.objectName: "txtBestTrophyCount"; type: "MY_PROFILE_PANEL_BEST_TROPHY" }
                    Count { label.objectName: "txtWinCount"; type: "MY_PROFILE_PANEL_WIN_COUNT" }
                    Count { label.objectName: "txtWinStreak"; type: "MY_PROFILE_PANEL_WIN_STREAK" }
                }
            }
            Tile {
                objectName: "goUserID"
                width: parent.width
                height: 156
                radius: 40
                lip: 8

                PlainText { x: 40; y: 20; width: copy.x - x - 20; height: 44; font.pixelSize: 34; color: Theme.ice; LocalizedText { type: "PROFILE_USER_ID" } }
                PlainText { objectName: "txtUserID"; x: 40; y: 68; width: copy.x - x - 20; height: 60; font.pixelSize: 44; smallest: 26 }
                IconButton { id: copy; objectName: "btnCopyUserID"; x: parent.width - width - 20; y: 16; width: 112; height: 116; icon: "copy" }
            }
            Items.ProfilePanelHeadToHeadItem { objectName: "headToHeadItem"; width: parent.width }
        }
    }
}
