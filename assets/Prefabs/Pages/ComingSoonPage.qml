import QtQuick
import Brainwisp
import "../Items" as Items

ComingSoonPage {
    property alias title: title.text
    property alias icon: icon.name

    id: page
    fillsParent: true

    Column {
        anchors.centerIn: parent
        width: Math.min(900, parent.width - 80)
        spacing: 32

        Icon { id: icon; anchors.horizontalCenter: parent.horizontalCenter; width: 160; tint: Theme.seam }
        PlainText {
            id: title
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: Theme.hero
            smallest: 60
        }
        PlainText {
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            color: Theme.ice
            LocalizedText { type: "MAIN_PAGE_COMING_SOON" }
        }
    }
    Items.MainHeaderLayout { objectName: "mMainHeaderLayout"; width: page.width }
}
