import QtQuick
import Brainwisp

TrophyRoadListItem {
    TrophyRoadStep {
        Picture { objectName: "imgContent"; anchors { fill: parent; margins: 12 } cutRadius: 30 }
    }
}
