import QtQuick
import Brainwisp
import "../Items" as Items
import "." as Pages

VersusPageController {
    component Way: Rectangle {
        property alias label: label

        width: 396
        height: 58
        radius: 29
        color: Theme.night

        PlainText { id: label; x: 16; width: parent.width - 32; height: parent.height; horizontalAlignment: Text.AlignHCenter; font.pixelSize: Theme.small; smallest: 28 }
    }

    id: page
    fillsParent: true

    TabView {
        id: tabs
        objectName: "tabView"
        anchors { fill: parent; topMargin: header.height }

        Item {
            objectName: "pages"
            y: 152
            width: tabs.width
            height: tabs.height - y

            Item {
                width: tabs.width
                height: parent.height

                ScrollArea {
                    id: area
                    anchors { fill: parent; bottomMargin: bar.height }
                    contentHeight: sections.y + sections.height + 40

                    Column {
                        id: sections
                        x: (area.width - width) / 2
                        y: 32
                        width: Math.min(1000, area.width - 2 * Theme.margin)
                        spacing: 30

                        Items.VersusListLayout { objectName: "listLayouts"; type: VersusListLayout.REQUEST }
                        Items.VersusListLayout { objectName: "listLayouts"; type: VersusListLayout.MY_TURN }
                        Items.VersusListLayout { objectName: "listLayouts"; type: VersusListLayout.THEIR_TURN }
                        Items.VersusListLayout { objectName: "listLayouts"; type: VersusListLayout.FINISHED }
                    }
                }
                Column {
                    id: empty
                    objectName: "gpEmpty"
                    anchors.centerIn: area
                    width: Math.min(860, parent.width - 2 * Theme.margin)
                    spacing: 24
                    visible: false

                    Icon { anchors.horizontalCenter: parent.horizontalCenter; width: 160; name: "versus"; tint: Theme.seam }
                    PlainText {
                        width: parent.width
                        horizontalAlignment: Text.AlignHCenter
                        font.pixelSize: Theme.head
                        LocalizedText { type: "VERSUS_PAGE_EMPTY_LIST_TITLE" }
                    }
                    PlainText {
                        width: parent.width
                        horizontalAlignment: Text.AlignHCenter
                        wrapMode: Text.Wrap
                        running: true
                        color: Theme.ice
                        LocalizedText { type: "VERSUS_PAGE_EMPTY_LIST_SUBTITLE" }
                    }
                }

                // ---- The button for a new duel, which names the two ways into one
                Rectangle {
                    id: bar
                    y: parent.height - height
                    width: page.width
                    height: 230
                    color: Theme.night

                    Touchable {
                        id: play
                        objectName: "btnPlay"
                        x: (parent.width - width) / 2
                        y: 22
                        width: Math.min(1000, parent.width - 2 * Theme.margin)
                        height: 178

                        Tile {
                            id: tile
                            anchors.fill: parent
                            face: empty.visible ? Theme.you : Theme.violet
                            radius: 56
                            lip: 16
                            inlay: "#80FFFFFF"
                            sunk: play.dip

                            Icon { x: 50; y: 42; width: 78; name: "plus"; tint: Theme.textOn(tile.face) }
                            PlainText {
                                x: 146
                                width: ways.x - x - 20
                                height: 162
                                font.pixelSize: Theme.title
                                smallest: 44
                                color: Theme.textOn(tile.face)
                                LocalizedText { type: "VERSUS_PLAY_BUTTON_WITH_MODE_NAME" }
                            }
                            Column {
                                id: ways
                                x: parent.width - width - 34
                                y: 19
                                spacing: 7

                                Way { label.objectName: "txtBtnSwipe" }
                                Way { label.objectName: "txtBtnRandom" }
                            }
                        }
                    }
                }
            }
            Item {
                width: tabs.width
                height: parent.height
                Pages.OpponentsPageController {}
            }
        }
        TabBar {
            x: (tabs.width - width) / 2
            y: 28
            width: Math.min(1000, tabs.width - 2 * Theme.margin)

            TabButton { LocalizedText { type: "VERSUS_LIST_TITLE_ACTIVE_GAMES" } }
            TabButton { LocalizedText { type: "VERSUS_OPPONENTS_TITLE" } }
        }
    }
    Items.MainHeaderLayout { id: header; objectName: "mMainHeaderLayout"; width: page.width }
}
