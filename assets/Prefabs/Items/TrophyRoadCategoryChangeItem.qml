import QtQuick
import Brainwisp

TrophyRoadCategoryChangeItem {
    id: row
    height: 270

    Item {
        id: joint
        x: (row.width - width) / 2
        width: Math.min(1080, row.width)
        height: row.height

        Item {
            id: lane
            x: Math.max(Theme.margin, joint.width - 1012)
            width: 176
            height: joint.height

            Rectangle { objectName: "imgTopBack"; width: parent.width; height: line.y }
            Rectangle { objectName: "imgBotBack"; y: line.y; width: parent.width; height: parent.height - y }
            TrophyRoadGroove { now.objectName: "rtBar"; best.objectName: "rtBestTrophyBar" }
        }
        // A line, halfway between the reward boxes above and below
        Rectangle { id: line; x: lane.x + lane.width + 28; y: 60; width: joint.width - x - Theme.margin; height: 4; color: Theme.seam }
    }
}
