import QtQuick
import Brainwisp
import "../Items" as Items

ProfileAnimPanel {
    id: panel
    fillsParent: true
    visible: false

    IgnoreSafeArea {
        width: panel.width
        height: panel.height
        Rectangle { objectName: "imgOverlay"; anchors.fill: parent; color: "black" }
    }
    // Both items wait above the screen. Code shows one of them and moves it in.
    Item {
        x: (panel.width - width) / 2
        y: -200
        width: Math.min(1000, panel.width - 2 * Theme.margin)
        height: 144

        Items.MainPageProfile { objectName: "profileContainer"; width: parent.width; hasMenu: false }
        Items.DailyBoostersLayout { objectName: "dailyBoostersLayout"; width: parent.width }
    }
    Item {
        anchors.centerIn: parent
        width: 724
        height: 302

        Tile {
            objectName: "trophyContent"
            width: parent.width
            height: parent.height
            radius: 44
            lip: 14
            inlay: "#4DFFFFFF"
            Items.TrophyRoadContentItem { objectName: "mContentItem" }
        }
    }
}
