import QtQuick
import Brainwisp

OpponentsPageController {
    id: page
    fillsParent: true

    ScrollArea {
        id: area
        anchors.fill: parent
        RecyclerView {
            objectName: "mSessions"
            spacing: 20
            marginTop: 30
            marginBottom: 40
            marginLeft: Math.max(Theme.margin, (area.width - 1000) / 2)
            marginRight: Math.max(Theme.margin, (area.width - 1000) / 2)
        }
    }
    Column {
        objectName: "goNoOpponents"
        anchors.centerIn: parent
        width: Math.min(860, parent.width - 2 * Theme.margin)
        spacing: 24
        visible: false

        Icon { anchors.horizontalCenter: parent.horizontalCenter; width: 160; name: "versus"; tint: Theme.seam }
        PlainText { width: parent.width; horizontalAlignment: Text.AlignHCenter; font.pixelSize: Theme.head; LocalizedText { type: "VERSUS_PAGE_EMPTY_LIST_TITLE" } }
        PlainText { width: parent.width; horizontalAlignment: Text.AlignHCenter; wrapMode: Text.Wrap; running: true; color: Theme.ice; LocalizedText { type: "VERSUS_PAGE_EMPTY_LIST_SUBTITLE" } }
    }
}
