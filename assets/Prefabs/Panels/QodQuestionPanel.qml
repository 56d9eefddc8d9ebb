import QtQuick
import Brainwisp
import "../Items" as Items

QodQuestionPanel {
    readonly property real column: Math.min(1000, width - 2 * Theme.margin)

    component Plate: Tile {
        property alias label: label

        id: plate
        anchors.fill: parent
        radius: 48
        lip: 14
        inlay: Theme.seam

        PlainText {
            id: label
            x: 44
            width: parent.width - 88
            height: parent.height
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: 76
            smallest: 40
            color: Theme.textOn(plate.face)
        }
    }
    component Slot: Item {
        width: (panel.column / options.scale - (options.columns - 1) * options.columnSpacing) / options.columns
        height: 176

        Items.AnswerButtonLayout { objectName: "mAnswerButton"; width: parent.width; height: parent.height }
    }

    id: panel
    fillsParent: true

    PageGround {}
    Item {
        x: (parent.width - width) / 2
        y: 56
        width: Math.min(840, panel.column)
        height: 148

        Item {
            objectName: "titleContainer"
            anchors.fill: parent
            Plate { label.objectName: "txtTitle" }
        }
        Item {
            objectName: "winTitleContainer"
            visible: false
            width: parent.width
            height: parent.height
            Plate { face: Theme.right; inlay: "#99FFFFFF"; label.objectName: "txtWinTitle" }
        }
        Item {
            objectName: "loseTitleContainer"
            visible: false
            width: parent.width
            height: parent.height
            Plate { face: Theme.wrong; inlay: "#99FFFFFF"; label.objectName: "txtLoseTitle" }
        }
    }
    Items.TimerLayout {
        objectName: "mTimerLayout"
        x: (parent.width - width) / 2
        y: 240
        width: panel.column
    }
    Items.QuestionCard {
        objectName: "mQuestion"
        x: (parent.width - width) / 2
        y: 408
        width: panel.column
        height: answers.y - 72 - y
    }
    AnswersLayout {
        id: answers
        objectName: "mAnswers"
        x: (parent.width - width) / 2
        y: parent.height - 800
        width: panel.column
        height: 720

        // Up to five options lie under each other, more of them in two columns.
        Grid {
            readonly property int count: visibleChildren.length

            id: options
            columns: count > 5 ? 2 : 1
            columnSpacing: 26
            rowSpacing: count > 3 ? 16 : 34
            scale: count > 3 ? 0.75 : 1
            transformOrigin: Item.TopLeft

            Slot {}
            Slot {}
            Slot {}
            Slot {}
            Slot {}
            Slot {}
            Slot {}
            Slot {}
            Slot {}
            Slot {}
        }
    }
}
