import QtQuick
import Brainwisp
import "../Items" as Items

MainPageController {
    // By how much the page is higher than usual; negative on a low screen. The mode cards and the gaps around them grow or shrink by it.
    readonly property real spare: height - 1736
    readonly property real cardTop: Math.max(490, 512 + spare / 4)          // stays below the trophy road
    readonly property real cardHeight: Math.min(752 + spare / 2, height - 456 - cardTop)

    id: page
    fillsParent: true

    Items.MainPageModes {
        objectName: "mModes"
        cardTop: page.cardTop
        cardHeight: page.cardHeight
    }
    Items.MainPageSideButtons {
        objectName: "mSideButtons"
        cardTop: page.cardTop
        cardHeight: page.cardHeight
    }
    Items.MainPageTrophyRoad {
        objectName: "mTrophyRoad"
        x: (page.width - width) / 2
        y: 326
        width: Math.min(1000, page.width - 80)
    }
    // In front of the parts above, since the options menu opens over them
    Items.MainPageProfile {
        objectName: "mProfile"
        x: (page.width - width) / 2
        y: 152
        width: Math.min(1000, page.width - 80)
    }
    Items.MainHeaderLayout { objectName: "mMainHeaderLayout"; width: page.width }

    // ---- Gains fly above all this
    Rectangle {
        objectName: "imgAnimBack"
        anchors { fill: parent; topMargin: -300 }       // reaches under a notch
        color: "black"
        opacity: 0
        visible: false
    }
    Item { objectName: "rtAnimPanel"; anchors.fill: parent }
}
