import QtQuick
import Brainwisp

NotificationPanel {
    id: panel
    fillsParent: true

    PageGround {}
    ScrollArea {
        id: area
        anchors.fill: parent

        RecyclerView {
            objectName: "srNotifications"
            marginLeft: Math.max(Theme.margin, (panel.width - 1000) / 2)
            marginRight: Math.max(Theme.margin, (panel.width - 1000) / 2)
            marginTop: header.openHeight + 36
            marginBottom: 80
            spacing: 24
        }
    }
    ShrinkingHeader {
        id: header
        page: area
        LocalizedText { type: "MAIN_PAGE_PLAYER_OPTIONS_NOTIFICATION"; target: "title" }
    }
    Column {
        objectName: "mNoAnyNotificationContainer"
        x: (panel.width - width) / 2
        y: 720
        width: Math.min(860, panel.width - 2 * Theme.margin)
        spacing: 32
        visible: false

        Icon { anchors.horizontalCenter: parent.horizontalCenter; width: 200; name: "bell"; tint: Theme.seam }
        PlainText { width: parent.width; horizontalAlignment: Text.AlignHCenter; wrapMode: Text.Wrap; font.pixelSize: Theme.head; LocalizedText { type: "NOTIFICATION_PANEL_NO_MESSAGE_INFO" } }
    }
}
