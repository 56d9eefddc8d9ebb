import QtQuick
import Brainwisp

OnlinePlayerCount {
    refreshRate: 4
    playerCountRangeByHours: [
        [0, 1, 2400, 6], [2, 6, 700, 8], [7, 11, 1900, 6], [12, 17, 3600, 5], [18, 20, 6200, 5], [21, 23, 7800, 4]]

    width: plate.width
    height: plate.height

    Chip {
        id: plate
        visible: text !== ""
        label.objectName: "playerCountText"
        icon: "social"
        iconTint: Theme.right
    }
}
