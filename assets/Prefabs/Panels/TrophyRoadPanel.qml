import QtQuick
import Brainwisp

TrophyRoadPanel {
    id: panel
    fillsParent: true

    PageGround {}
    ScrollArea {
        anchors.fill: parent
        clip: false

        NewRecyclerView { objectName: "mRecyclerView"; marginTop: header.height + 110 }
    }
    Column {
        objectName: "mEmptyRoad"
        x: (panel.width - width) / 2
        y: 620
        width: Math.min(860, panel.width - 2 * Theme.margin)
        spacing: 32

        Icon { anchors.horizontalCenter: parent.horizontalCenter; width: 160; name: "gift"; tint: Theme.seam }
        PlainText { width: parent.width; horizontalAlignment: Text.AlignHCenter; LocalizedText { type: "MAIN_PAGE_COMING_SOON" } }
    }
    PageHeader {
        id: header
        LocalizedText { type: "TROPHY_ROAD_POPUP_HEADER"; target: "title" }

        Rectangle {
            x: parent.width - width - Theme.margin
            y: 46
            width: 200
            height: 68
            radius: 34
            color: Theme.felt

            Icon { x: 14; y: 8; width: 52; name: "trophy" }
            PlainText { objectName: "txtTrophy"; x: 74; width: 112; height: 68; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 42; smallest: 32 }
        }
    }
}
