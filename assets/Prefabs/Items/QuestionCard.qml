import QtQuick
import Brainwisp
import "." as Items

QuestionCard {
    readonly property real tallestPicture: (width - 32) * 0.3

    id: card
    width: 1000
    height: 490

    Tile {
        anchors.fill: parent
        radius: 56
        lip: 16
        face: Theme.paper
        rim: Theme.paperRim
        inlay: Theme.paperRim

        PlainText {
            objectName: "txtQuestion"
            x: 60
            y: 44
            width: parent.width - 2 * x
            height: parent.height - 112
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
            font.pixelSize: 60
            smallest: 40
            color: Theme.ink
        }
        Item {
            objectName: "mImageQuestionContainer"
            anchors.fill: parent
            visible: false

            Rectangle {
                id: frame
                x: (parent.width - width) / 2
                y: 16
                width: height * 10 / 3         // the proportions of the questions' pictures
                height: Math.min(card.tallestPicture, parent.height - 98 - Math.max(88, caption.contentHeight))     // leaves room for the caption above the thumbs
                radius: 38
                color: Theme.sunk

                // Shown until the picture has come
                Icon { anchors.centerIn: parent; width: 120; name: "camera"; tint: Theme.paperRim }
                Icon { objectName: "imgQuestion"; width: frame.width; height: frame.height }
            }
            PlainText {
                id: caption
                objectName: "txtImageQuestion"
                x: 40
                y: frame.y + frame.height
                width: parent.width - 80
                height: 116 + Math.max(0, parent.height - 186 - card.tallestPicture)
                horizontalAlignment: Text.AlignHCenter
                wrapMode: Text.Wrap
                font.pixelSize: 48
                smallest: 36
                lineHeight: 0.95
                color: Theme.ink
            }
        }
    }
    Items.QuestionBadgesLayout { objectName: "mQuestionBadgesLayout"; x: (parent.width - width) / 2; y: -32 }
    Items.QuestionRate { objectName: "mQuestionRate"; x: (parent.width - width) / 2; y: parent.height - 82 }
}
