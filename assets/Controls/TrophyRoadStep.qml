import QtQuick
import Brainwisp

// A step of the trophy road. At the left is the road, with the number of trophies that the step takes; beside it is the reward's box, which
// begins a little above the step, so that it is level with this number. The step's children lie on the reward's picture.
Item {
    default property alias picture: reward.picture
    property alias reward: reward
    property alias boxed: box.content              // what the box shows instead when `reward` is hidden
    readonly property bool isClaimable: txtClaim.visible

    component Sign: Rectangle {
        property alias icon: icon.name
        property alias tint: icon.tint

        x: parent.width + 12 - width
        y: -14
        width: 88
        height: 88
        radius: Theme.corner(44)
        border { width: 6; color: Theme.night }

        Icon { id: icon; anchors.centerIn: parent; width: 48 }
    }

    id: step
    x: (parent.width - width) / 2
    width: Math.min(1080, parent.width)
    height: parent.height

    Rectangle {
        id: lane
        objectName: "imgBackground"
        x: Math.max(Theme.margin, step.width - 1012)
        y: trophies.visible ? 0 : -200          // above the last step, which has no number, the road goes on
        width: 176
        height: step.height - y

        Rectangle { x: 44; width: 88; height: -lane.y; color: Theme.night }
        Item {
            y: -lane.y
            width: parent.width
            height: step.height

            TrophyRoadGroove { now.objectName: "rtBar"; best.objectName: "rtBestTrophyBar" }
        }
    }
    Rectangle { visible: trophies.visible; x: lane.x + lane.width; y: -6; width: box.x - x; height: 12; color: lane.color }
    Rectangle {
        id: trophies
        x: lane.x + (lane.width - width) / 2
        y: -height / 2
        width: 160
        height: 72
        radius: Theme.corner(36)
        color: Theme.night
        border { width: 6; color: lock.visible ? Theme.seam : Theme.you }

        PlainText { objectName: "txtTrophy"; anchors { fill: parent; margins: 12 } horizontalAlignment: Text.AlignHCenter; font.pixelSize: 40; smallest: 32 }
    }

    Touchable {
        id: button
        objectName: "btnClaim"
        x: box.x
        y: box.y
        width: box.width
        height: box.height
    }
    Tile {
        id: box
        objectName: "imgContentBg"
        x: lane.x + lane.width + 72
        y: step.isClaimable ? -56 : -40
        width: step.width - x - Theme.margin
        height: step.isClaimable ? 416 : 302
        radius: 44
        lip: 14
        inlay: "#4DFFFFFF"
        sunk: button.dip

        TrophyRoadRewardBox {
            id: reward
            x: 34
            y: 34
            width: box.width - 68
            plate: step.isClaimable ? Theme.night : Qt.darker(box.face, 1.4)
        }
        PlainText {
            id: txtClaim
            objectName: "txtClaim"
            x: 40
            y: 274
            width: box.width - 80
            height: 100
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: 68
            smallest: 44
            color: Theme.ink
            LocalizedText { type: "MAIN_PAGE_TROPHY_BAR_CLAIM_REWARDS"; textCase: LocalizedText.TO_UPPER }
        }
        Sign { id: lock; objectName: "imgLock"; color: Theme.night; border.color: Theme.seam; icon: "lock"; tint: Theme.ice }
        Sign { objectName: "imgClaimed"; color: Theme.right; icon: "check"; tint: Theme.ink }
    }
    Rectangle {
        objectName: "imgHighlighter"
        anchors { fill: box; margins: -10 }
        radius: Theme.corner(54)
        color: "transparent"
        border { width: 10; color: Theme.chalk }
        opacity: 0
    }
    IconButton {
        objectName: "btnInfo"
        x: box.x + 192
        y: box.y + 188
        width: 80
        height: 86
        radius: 30
        icon: "info"
        iconSize: 46
    }
}
