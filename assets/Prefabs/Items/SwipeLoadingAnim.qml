import QtQuick
import Brainwisp

SwipeLoadingAnim {
    property real thrown: 0     // 0: the front card lies on the pile, 1: beside it
    property real moved: 0      // 1: the front card has moved to the back, and each other card one place to the front

    // `place` counts from the back; each card is turned a little further than the one behind it. The cards look alike, so after each round
    // the pile looks as before.
    component Card: CardBack {
        property real place

        objectName: "swipeObject"
        width: 150
        x: (anim.width - width) / 2 + 8 * (place - 1)
        y: (anim.height - height) / 2
        rotation: 9 * (place - 1)
    }

    id: anim
    width: 240
    height: 240

    Card { place: anim.moved }
    Card { place: 1 + anim.moved }
    Card {
        place: 2 - 2 * anim.moved
        transform: Translate { x: 165 * anim.thrown }
    }

    SequentialAnimation {
        running: anim.visible && anim.scale > 0
        loops: Animation.Infinite

        NumberAnimation { target: anim; property: "thrown"; to: 1; duration: 280; easing.type: Easing.OutQuad }
        ScriptAction { script: anim.MoveLastSiblingToFirst() }
        ParallelAnimation {
            NumberAnimation { target: anim; property: "thrown"; to: 0; duration: 320; easing.type: Easing.InOutQuad }
            NumberAnimation { target: anim; property: "moved"; to: 1; duration: 320; easing.type: Easing.InOutQuad }
        }
        ScriptAction {
            script: {
                anim.ResetSiblings()
                anim.moved = 0
            }
        }
        PauseAnimation { duration: 120 }
    }
}
