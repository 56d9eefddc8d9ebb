import QtQuick
import Brainwisp

// A reel as in a slot machine: three boosters are visible, and a fourth waits above them.
ResetBoosterSlotItem {
    id: reel
    width: 220
    height: 480
    clip: true

    Rectangle { anchors.fill: parent; radius: 40; color: Theme.night }
    Repeater {
        model: 4
        Icon { objectName: "images"; x: (reel.width - width) / 2; width: 180 }
    }
}
