import QtQuick
import Brainwisp
import "." as Items

MainPageModes {
    property real cardTop: 512
    property real cardHeight: 752
    readonly property real buttonsTop: height - 432

    component Background: TablePattern { anchors.fill: parent; opacity: 0; visible: opacity > 0 }

    component ModeCard: Tile {
        default property alias scene: scene.data
        property alias name1: name1
        property alias name2: name2
        property alias description: description

        width: parent.width
        height: parent.height
        radius: 56
        lip: 16
        inlay: "#73FFFFFF"

        Rectangle {
            anchors.centerIn: scene
            width: Theme.disc(380 * scene.scale)
            height: width
            radius: width / 2
            color: Qt.darker(parent.parent.face, 1.4)
        }
        Item {
            id: scene
            x: (parent.width - width) / 2
            y: (texts.y - height) / 2 + 36
            width: 600
            height: 400
            scale: Math.min(1, parent.width / 652, (texts.y - 60) / 420)
        }
        Items.OnlinePlayerCount { x: (parent.width - width) / 2; y: 32 }
        Column {
            id: texts
            x: 44
            y: parent.height - height - 24
            width: parent.width - 88

            PlainText { id: name1; width: parent.width; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 102; smallest: 64; height: 112 }
            PlainText { id: name2; width: parent.width; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 60; smallest: 42; color: Theme.you; height: 62 }
            PlainText {
                id: description
                anchors.horizontalCenter: parent.horizontalCenter
                width: Math.min(480, parent.width)      // so narrow that the text breaks near its middle
                height: 100
                horizontalAlignment: Text.AlignHCenter
                verticalAlignment: Text.AlignTop
                topPadding: 8
                running: true
                wrapMode: Text.Wrap
                maximumLineCount: 2
                font.pixelSize: 38
                smallest: 34
            }
        }
    }

    component ModeButton: Touchable {
        property alias face: tile.face
        property alias outline: outline
        property alias name1: name1
        property alias name2: name2

        id: button
        width: (parent.width - parent.spacing) / 2
        height: 124

        Rectangle {
            id: outline
            anchors { fill: parent; margins: -10 }
            radius: 46
            color: "transparent"
            border { width: 8; color: Theme.you }
        }
        Tile {
            id: tile
            anchors.fill: parent
            lip: 10
            sunk: button.dip

            Row {
                anchors.centerIn: parent
                spacing: 12
                scale: Math.min(1, (parent.width - 40) / width)
                PlainText { id: name1; font.pixelSize: 46 }
                PlainText { id: name2; font.pixelSize: 46; color: outline.visible ? Theme.you : Theme.ice }
            }
        }
    }

    id: modes
    fillsParent: true

    Background { objectName: "modeBackgrounds" }
    Background { objectName: "modeBackgrounds"; ground: Theme.zindleTable; track: Theme.zindleTrack }

    // ---- The cards
    Item {
        x: (modes.width - width) / 2
        y: modes.cardTop
        width: Math.min(1080, modes.width) - 428
        height: modes.cardHeight

        ModeCard {
            objectName: "modeCards"
            face: Theme.blue
            name1.objectName: "txtModeName1"
            name2.objectName: "txtModeName2"
            description.objectName: "txtModeDescriptions"

            Tile {
                x: 184
                y: 62
                width: 234
                height: 264
                radius: 44
                lip: 28
                face: Theme.you
                rotation: -8
                PlainText { anchors { centerIn: parent; verticalCenterOffset: -4 } text: "?"; font.pixelSize: 220; color: Theme.ink }
            }
            Counter { x: 36; y: 46; width: 116; field.color: "#F6B8C8"; figure.name: "🐼" }
            Counter { x: 450; y: 30; width: 108; field.color: "#B9A2FF"; figure.name: "🐙" }
            Counter { x: 10; y: 208; width: 104; field.color: "#FFD98A"; figure.name: "🦁" }
            Counter { x: 476; y: 204; width: 112; field.color: "#FFC9B0"; figure.name: "🐸" }
            Counter { x: 376; y: 298; width: 96; field.color: "#A9D6F5"; figure.name: "🦉" }
        }
        ModeCard {
            objectName: "modeCards"
            face: Theme.violet
            name1.objectName: "txtModeName1"
            name2.objectName: "txtModeName2"
            description.objectName: "txtModeDescriptions"

            Counter { x: 44; y: 90; width: 210; ring: Theme.you; field.color: "#8FD3C8"; figure.name: "🦊" }
            Counter { x: 346; y: 90; width: 210; ring: Theme.sky; field.color: "#B9A2FF"; figure.name: "🐙" }
            Tile {
                x: 230
                y: 126
                width: 136
                height: 146
                radius: 30
                lip: 14
                face: Theme.you
                rotation: -8
                PlainText { anchors.centerIn: parent; text: "VS"; font.pixelSize: 64; color: Theme.ink }
            }
        }
    }

    // ---- The buttons
    Row {
        id: buttons
        x: (modes.width - width) / 2
        y: modes.buttonsTop
        width: Math.min(1080, modes.width) - 80
        spacing: 32

        ModeButton {
            objectName: "modeButtons"
            face: Theme.blue
            outline.objectName: "modeButtonSelectedOutlines"
            name1.objectName: "txtModeName1"
            name2.objectName: "txtModeName2"
            Finger { objectName: "modeCardTutorialFingers"; x: parent.width - 130; y: 80; visible: false }
        }
        ModeButton {
            objectName: "modeButtons"
            face: Theme.violet
            outline.objectName: "modeButtonSelectedOutlines"
            name1.objectName: "txtModeName1"
            name2.objectName: "txtModeName2"
            Finger { objectName: "modeCardTutorialFingers"; x: parent.width - 130; y: 80; visible: false }
        }
    }
    TileButton {
        objectName: "btnStart"
        x: (modes.width - width) / 2
        y: modes.buttonsTop + 160
        width: 720
        size: TileButton.Play
        icon: "play"
        LocalizedText { type: "MAIN_PAGE_START_BUTTON"; textCase: LocalizedText.TO_UPPER }
        Finger { objectName: "anHand"; x: parent.width - 170; y: 110; visible: false }
    }
}
