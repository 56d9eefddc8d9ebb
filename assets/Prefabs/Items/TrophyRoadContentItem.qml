import QtQuick
import Brainwisp

// A reward of the trophy road alone, for a box like that of TrophyRoadStep.
TrophyRoadContentItem {
    property bool isCover: false
    property bool isPack: false

    id: item
    x: 34
    y: 34
    width: parent ? parent.width - 2 * x : 0
    height: reward.height

    TrophyRoadRewardBox {
        id: reward
        width: parent.width

        Picture {
            objectName: "imgContent"
            visible: !item.isPack
            anchors { fill: parent; margins: item.isCover ? 12 : 32 }
            keepAspect: !item.isCover
            cutRadius: item.isCover ? 30 : -1
        }
        EmoteGrid { visible: item.isPack }
        Rectangle { objectName: "imgMasked"; anchors.fill: parent; radius: parent.radius; color: parent.color; opacity: 0.6 }
    }
}
