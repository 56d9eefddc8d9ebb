import QtQuick
import Brainwisp
import "../Items" as Items

VersusQuestionPanel {
    readonly property real column: Math.min(1000, width - 2 * Theme.margin)

    id: panel
    fillsParent: true

    PageGround {}
    IgnoreSafeArea {
        width: parent.width
        height: 290
        changeBottom: false

        Rectangle { anchors.fill: parent; color: Theme.night }
    }
    Items.QuestionCard {
        objectName: "mQuestion"
        x: (parent.width - width) / 2
        y: 492
        width: panel.column
        height: answers.y - 64 - y
    }
    Items.AnswersLayout {
        id: answers
        objectName: "mAnswers"
        x: (parent.width - width) / 2
        y: parent.height - 890
        width: panel.column
    }
    // A bar at the lower edge, behind which mud that drips from the answers disappears
    IgnoreSafeArea {
        y: parent.height - height
        width: parent.width
        height: 254
        changeTop: false

        Rectangle { anchors.fill: parent; color: Theme.night }
    }
    Items.VersusQuestionBoosterEffectLayout {
        objectName: "mBoosters"
        x: (parent.width - width) / 2
        y: parent.height - 230
        width: panel.column
        opacity: next.isOpen ? 0 : 1        // hidden while the buttons of `next` take this place
    }
    Items.VersusTimerLayout {
        objectName: "mTimerLayout"
        x: (parent.width - width) / 2
        y: 304
        width: panel.column
    }
    Items.VersusPlayersLayout {
        id: players
        objectName: "mPlayers"
        x: (parent.width - width) / 2
        y: 24
        width: panel.column
        isInQuestionPanel: true
    }
    Items.VersusAnswerReveal { objectName: "mReveal"; duskY: 290 }
    Items.VersusContinueLayout {
        id: next
        objectName: "mContinue"
        x: (parent.width - width) / 2
        width: panel.column
        height: parent.height
    }
}
