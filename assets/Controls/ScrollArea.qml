import QtQuick
import Brainwisp

// Everything that scrolls: it shows a part of its content, which the finger moves. It follows only drags that begin along
// its own axis, so areas can lie in one another. For one that goes sideways set flickableDirection: Flickable.HorizontalFlick.
Flickable {
    id: area
    property bool scrollable: true
    readonly property InnerScrollRect inner: InnerScrollRect { area: area }

    flickableDirection: Flickable.VerticalFlick
    interactive: scrollable && !inner.routedToParent
    clip: true
    maximumFlickVelocity: 8000
    flickDeceleration: 3500
}
