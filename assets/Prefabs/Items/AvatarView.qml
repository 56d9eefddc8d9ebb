import QtQuick
import Brainwisp

// Give it the width at which it shows.
AvatarView {
    property alias ring: counter.ring           // yellow for the player himself
    property alias dot: counter.dot             // online, or in a match

    id: avatar
    width: 108
    height: counter.height

    Counter {
        id: counter
        width: avatar.width
        figureSize: 0.86
        field.objectName: "imgBack"
        figure.objectName: "imgProfile"
    }
}
