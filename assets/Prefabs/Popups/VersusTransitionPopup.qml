import QtQuick
import Brainwisp

VersusTransitionPopup {
    component Card: Item {
        id: card
        property color face
        x: (popup.width - width) / 2
        y: (popup.height - height) / 2 - 60
        width: 900
        height: 900
        Icon { objectName: "goStripes"; anchors.fill: parent; name: "Rays" }
        Tile {
            x: 30
            y: 230
            width: 840
            height: 440
            face: card.face
            radius: 64
            lip: 18
            inlay: "#66FFFFFF"
        }
    }

    id: popup
    fillsParent: true

    IgnoreSafeArea {
        width: popup.width
        height: popup.height
        Rectangle { objectName: "imgOverlay"; anchors.fill: parent; color: "#99000000" }
        MultiPointTouchArea { anchors.fill: parent }      // takes every touch, so that the board below can't be used
    }
    Card { objectName: "bgWon"; face: Theme.blue }
    Card { objectName: "bgLose"; face: Theme.wrong }
    Item {
        objectName: "goParticles"
        x: popup.width / 2
        y: popup.height / 2 - 60
        Repeater {
            model: 18
            Rectangle {
                readonly property real way: index * 2.399
                x: Math.cos(way) * (400 + index * 37 % 110) - width / 2
                y: Math.sin(way) * (290 + index * 53 % 150) - height / 2
                width: 34
                height: 20
                radius: 5
                rotation: index * 47
                color: ["#FF7BAC", "#4CB7FC", "#9DFF2A", "#FF9F43", "#B98CFF", "#27ECCE"][index % 6]
            }
        }
    }
    PlainText {
        objectName: "txtMain"
        x: (popup.width - width) / 2
        y: popup.height / 2 - 210
        width: 780
        height: 130
        horizontalAlignment: Text.AlignHCenter
        font.pixelSize: 96
        smallest: 60
        color: Theme.chalk
    }
    PlainText {
        objectName: "txtInfo"
        x: (popup.width - width) / 2
        y: popup.height / 2 - 60
        width: 760
        height: 130
        horizontalAlignment: Text.AlignHCenter
        verticalAlignment: Text.AlignVCenter
        wrapMode: Text.WordWrap
        font.pixelSize: 46
        color: Theme.chalk
    }
    TileButton {
        objectName: "btnSkip"
        x: (popup.width - width) / 2
        y: popup.height / 2 + 250
        width: 780
        size: TileButton.L
        LocalizedText { type: "VERSUS_TRANSITION_POPUP_TAP_TO_CONTINUE" }
    }
    TileButton {
        objectName: "btnUseBoosters"
        x: (popup.width - width) / 2
        y: popup.height / 2 + 250
        width: 780
        size: TileButton.L
        LocalizedText { type: "VERSUS_TRANSITION_POPUP_USE_BOOSTERS_BUTTON" }
    }
}
