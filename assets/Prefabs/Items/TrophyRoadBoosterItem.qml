import QtQuick
import Brainwisp

TrophyRoadListItem {
    TrophyRoadStep {
        Icon { objectName: "imgContent"; anchors.centerIn: parent; width: 150 }
    }
}
