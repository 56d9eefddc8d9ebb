import QtQuick
import Brainwisp
import "../Items" as Items

EventsPageController {
    id: page
    fillsParent: true

    Item {
        objectName: "events"
        anchors { fill: parent; topMargin: header.height + Theme.margin; bottomMargin: Theme.margin }

        Items.QodEventItem {
            objectName: "qodItem"
            x: (parent.width - width) / 2
            width: Math.min(1000, parent.width - 2 * Theme.margin)
            height: parent.height
        }
    }
    Column {
        objectName: "emptyScreen"
        anchors.centerIn: parent
        width: parent.width - 2 * Theme.margin
        spacing: 32

        Icon { anchors.horizontalCenter: parent.horizontalCenter; width: 160; name: "events"; tint: Theme.seam }
        PlainText {
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            color: Theme.ice
            LocalizedText { type: "MAIN_PAGE_COMING_SOON" }
        }
    }
    Items.MainHeaderLayout { id: header; objectName: "mMainHeaderLayout"; width: page.width }
}
