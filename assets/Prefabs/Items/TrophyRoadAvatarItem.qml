import QtQuick
import Brainwisp

TrophyRoadListItem {
    TrophyRoadStep {
        Icon { objectName: "imgContent"; anchors.centerIn: parent; width: 170 }
        Rectangle { objectName: "imgMasked"; anchors.fill: parent; radius: parent.radius; color: parent.color; opacity: 0.6 }
    }
}
