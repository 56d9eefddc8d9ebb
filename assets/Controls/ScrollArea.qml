import QtQuick
import Brainwisp

// Everything that scrolls lies in such an area. It follows only drags that begin along its own axis, so one area can lie in another.
// An area that scrolls sideways needs flickableDirection: Flickable.HorizontalFlick.
Flickable {
    id: area
    property bool scrollable: true
    property point wayToGo          // see ScrollView::WayToGo
    readonly property InnerScrollRect inner: InnerScrollRect { area: area }

    flickableDirection: Flickable.VerticalFlick
    interactive: scrollable && !inner.routedToParent
    clip: true
    maximumFlickVelocity: 8000
    flickDeceleration: 3500
}
