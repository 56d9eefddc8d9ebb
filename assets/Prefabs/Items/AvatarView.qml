import QtQuick
import Brainwisp

// A player's round avatar. Set `width` to its final size instead of scaling it.
AvatarView {
    property alias ring: counter.ring           // yellow for the player at this device
    property alias dot: counter.dot             // the colour of a dot that shows whether the player is online or in a match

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
