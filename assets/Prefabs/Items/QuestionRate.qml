import QtQuick
import Brainwisp

QuestionRate {
    id: rate
    width: 248
    height: 104

    Row {
        objectName: "rateContainer"
        spacing: 24

        IconButton {
            readonly property bool chosen: rate.rating === QuestionRate.LIKE

            objectName: "btnLike"
            width: 112
            height: 104
            face: chosen ? Theme.right : Theme.sunk
            tint: chosen ? Theme.ink : Theme.inkSoft
            icon: "thumb"
            iconSize: 48
        }
        IconButton {
            readonly property bool chosen: rate.rating === QuestionRate.DISLIKE

            objectName: "btnDislike"
            width: 112
            height: 104
            face: chosen ? Theme.wrong : Theme.sunk
            tint: chosen ? Theme.chalk : Theme.inkSoft
            icon: "thumb"
            iconSize: 48
            iconTurn: 180
        }
    }
}
