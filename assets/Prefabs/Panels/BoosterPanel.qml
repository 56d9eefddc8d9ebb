import QtQuick
import Brainwisp
import "../Items" as Items

BoosterPanel {
    fillsParent: true

    PageGround {}
    Items.TimerLayout {
        objectName: "mTimerLayout"
        x: (parent.width - width) / 2
        y: 156
        width: Math.min(1000, parent.width - 2 * Theme.margin)
    }
}
