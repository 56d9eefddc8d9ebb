import QtQuick
import Brainwisp

AchievementsPanel {
    id: panel
    fillsParent: true

    PageGround {}
    ScrollArea {
        id: srAchievements
        objectName: "srAchievements"
        anchors.fill: parent
        clip: false
        contentHeight: content.y + content.height + 80

        Column {
            id: content
            objectName: "rtAchievementsContent"
            x: (srAchievements.width - width) / 2
            y: header.openHeight + 36
            width: Math.min(1000, srAchievements.width - 2 * Theme.margin)
            spacing: 30
        }
    }
    ShrinkingHeader {
        id: header
        page: srAchievements
        LocalizedText { type: "MAIN_PAGE_PLAYER_OPTIONS_ACHIEVEMENTS"; target: "title" }
    }
    Column {
        x: (panel.width - width) / 2
        y: 720
        width: Math.min(860, panel.width - 2 * Theme.margin)
        spacing: 32
        visible: content.children.length === 0

        Icon { anchors.horizontalCenter: parent.horizontalCenter; width: 200; name: "crown"; tint: Theme.seam }
        PlainText { width: parent.width; horizontalAlignment: Text.AlignHCenter; font.pixelSize: Theme.head; LocalizedText { type: "MAIN_PAGE_COMING_SOON" } }
    }
}
