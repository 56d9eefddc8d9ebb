import QtQuick
import Brainwisp

AvatarDetailPopup {
    fillsParent: true

    PopupFrame {
        gives: true
        headroom: 220
        boxHeight: story.y + story.height + 84

        Counter {
            x: (parent.width - width) / 2
            y: -200
            width: 400
            figureSize: 0.86
            field.objectName: "imgTopBack"
            figure.objectName: "imgAvatarTop"
        }
        Rectangle {
            id: plate
            objectName: "imgBotBack"
            x: (parent.width - width) / 2
            y: 250
            width: name.width + 88
            height: 108
            radius: 36

            PlainText {
                id: name
                objectName: "txtName"
                x: 44
                width: Math.min(implicitWidth, 660)
                height: parent.height
                font.pixelSize: Theme.title
                smallest: 44
                color: Theme.on(plate.color)
            }
        }
        Column {
            id: story
            x: 70
            y: 382
            width: parent.width - 2 * x
            spacing: 26

            PlainText { objectName: "txtDate"; visible: text !== ""; width: parent.width; horizontalAlignment: Text.AlignHCenter; font.pixelSize: Theme.label; color: Theme.ice }
            PlainText {
                objectName: "txtDesc"
                visible: text !== ""
                width: parent.width
                running: true
                wrapMode: Text.Wrap
                lineHeight: 1.1
                horizontalAlignment: Text.AlignHCenter
                font.pixelSize: 48
            }
            Rectangle { objectName: "imgSplitter"; visible: fact.text !== ""; width: parent.width; height: 6; radius: 3 }
            Item {
                visible: fact.text !== ""
                width: parent.width
                height: said.height

                Counter {
                    y: (parent.height - height) / 2
                    width: 148
                    figureSize: 0.86
                    field.objectName: "imgAvatarBack"
                    figure.objectName: "imgAvatar"
                }
                Rectangle { x: 172; y: (parent.height - height) / 2; width: 40; height: 40; rotation: 45; color: Theme.paper }
                Tile {
                    id: said
                    x: 184
                    width: parent.width - x
                    height: words.height + 72
                    face: Theme.paper
                    lip: 8

                    Column {
                        id: words
                        x: 32
                        y: 28
                        width: parent.width - 2 * x
                        spacing: 8
                        PlainText { width: parent.width; font.pixelSize: Theme.label; color: Theme.ink; LocalizedText { type: "TROPHY_ROAD_POPUP_DID_YOU_KNOW" } }
                        PlainText {
                            id: fact
                            objectName: "txtDidYouKnow"
                            width: parent.width
                            running: true
                            wrapMode: Text.Wrap
                            lineHeight: 1.1
                            font.pixelSize: Theme.body
                            color: Theme.inkSoft
                        }
                    }
                }
            }
        }
    }
}
