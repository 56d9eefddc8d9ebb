import QtQuick
import Brainwisp

// A round plate in the colour of a question category, for a large picture.
Item {
    property int category: 1
    readonly property color face: Theme.categories[category]

    id: medal
    width: 480
    height: 480

    Rectangle { y: 20; width: 460; height: 460; x: 10; radius: 230; color: Theme.rim(medal.face) }
    Rectangle { id: front; width: 460; height: 460; x: 10; radius: 230; color: medal.face }
}
