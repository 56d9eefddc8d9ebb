import QtQuick
import Brainwisp

// The pictures for the pages of TutorialPopup: small scenes from the game, one for each page.
Item {
    id: stage
    width: 812
    height: 600

    component Scene: Loader {
        objectName: "goImages"
        active: visible
        visible: false
    }
    component Ground: TablePattern { width: stage.width; height: stage.height; cutRadius: 44 }
    component Player: Counter { width: 150; field.color: "#D9EBFF" }
    component Word: Rectangle { height: 16; radius: 8; color: Theme.ice }           // a line in place of a text
    component Slot: Tile {
        property alias icon: icon.name

        width: 180
        height: 190
        radius: 40
        Icon { id: icon; anchors.centerIn: parent; width: 116 }
    }
    component Mark: Rectangle {
        property bool isRight: true

        width: 64
        height: 64
        radius: 32
        color: isRight ? Theme.right : Theme.wrong
        border { width: 4; color: Theme.night }
        Icon { anchors.centerIn: parent; width: 36; name: parent.isRight ? "check" : "close"; tint: parent.isRight ? Theme.ink : Theme.chalk }
    }

    // ---- A question, against the clock
    Scene {
        sourceComponent: Ground {
            Rectangle {
                x: 50
                y: 36
                width: 712
                height: 84
                radius: 32
                color: Theme.night

                Icon { x: 24; anchors.verticalCenter: parent.verticalCenter; width: 48; name: "clock" }
                ProgressBar { x: 96; anchors.verticalCenter: parent.verticalCenter; width: 470; height: 36; color: Theme.felt; value: 0.92; fill.color: Theme.right }
                PlainText { x: 586; width: 100; height: parent.height; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 50; color: Theme.right; text: "+92" }
            }
            Tile {
                x: 50
                y: 140
                width: 712
                height: 164
                radius: 44
                lip: 12
                face: Theme.paper
                inlay: Theme.paperRim

                PlainText {
                    x: 40
                    width: parent.width - 80
                    height: parent.height
                    horizontalAlignment: Text.AlignHCenter
                    wrapMode: Text.Wrap
                    font.pixelSize: 46
                    smallest: 38
                    color: Theme.ink
                    LocalizedText { type: "TUTORIAL_POPUP_DUMMY_QUESTION" }
                }
            }
            Repeater {
                model: [200, 260, 160]
                Tile {
                    readonly property bool isRight: index === 1

                    x: 50
                    y: 322 + 86 * index
                    width: 712
                    height: 76
                    radius: 28
                    lip: 8
                    face: isRight ? Theme.right : Theme.blue

                    Word { anchors.centerIn: parent; width: modelData; color: parent.parent.isRight ? Theme.ink : Theme.ice }
                }
            }
            Mark { x: 70; y: 410 }
            Player { x: 648; y: 396; width: 92; ring: Theme.you; figure.name: "🦊" }
        }
    }

    // ---- Boosters that help the player, and boosters that hurt the rivals
    Scene {
        sourceComponent: Ground {
            Repeater {
                model: [
                    { figure: "🐙", ring: "#B98CFF", booster: "🧊", face: Theme.violet },
                    { figure: "🦊", ring: Theme.you, booster: "double", face: Theme.right },
                    { figure: "🐼", ring: "#FF7BAC", booster: "💣", face: Theme.violet }]
                Item {
                    x: 76 + 240 * index
                    width: 180

                    Player { x: 10; y: 46; width: 160; ring: modelData.ring; figure.name: modelData.figure }
                    Icon { x: 42; y: 234; width: 96; name: "up"; tint: modelData.face === Theme.right ? Theme.right : Theme.chalk }
                    Slot { y: 354; icon: modelData.booster; face: modelData.face }
                }
            }
        }
    }

    // ---- The card of another player, which is swiped to the right or to the left
    Scene {
        sourceComponent: Ground {
            ground: Theme.zindleTable
            track: Theme.zindleTrack

            Tile { x: 44; y: 210; width: 160; height: 172; radius: 48; face: Theme.sky; Icon { anchors.centerIn: parent; width: 96; name: "close"; tint: Theme.ink } }
            Tile { x: 608; y: 210; width: 160; height: 172; radius: 48; face: Theme.you; Icon { anchors.centerIn: parent; width: 110; name: "versus"; tint: Theme.ink } }
            Tile {
                x: 256
                y: 66
                width: 316
                height: 440
                rotation: 7
                radius: 48
                lip: 14
                face: "#C63DFF"
                inlay: "#73FFFFFF"

                Player { x: 58; y: 46; width: 200; ring: Theme.chalk; figure.name: "🐼" }
                Rectangle { x: 34; y: 288; width: parent.width - 68; height: 64; radius: 24; color: Theme.night; Word { anchors.centerIn: parent; width: 150 } }
                Word { x: 80; y: 378; width: parent.width - 160; color: Theme.chalk }
            }
            Icon { x: 470; y: 400; width: 170; name: "👆🏽"; rotation: -24; transformOrigin: Item.TopLeft }
        }
    }

    // ---- The player's own card, on top of all others
    Scene {
        sourceComponent: Ground {
            ground: Theme.zindleTable
            track: Theme.zindleTrack

            Repeater {
                model: [{ x: 120, turn: -14, face: "#27ECCE" }, { x: 392, turn: 14, face: "#F3972B" }]
                Tile { x: modelData.x; y: 120; width: 300; height: 410; rotation: modelData.turn; radius: 48; lip: 14; face: modelData.face; inlay: "#73FFFFFF" }
            }
            Tile {
                x: 248
                y: 64
                width: 316
                height: 460
                radius: 48
                lip: 14
                face: Theme.violet
                rim: Theme.rim(Theme.you)

                Rectangle { anchors.fill: parent; radius: 48; color: "transparent"; border { width: 10; color: Theme.you } }
                Player { x: 58; y: 76; width: 200; ring: Theme.you; figure.name: "🦊" }
                Rectangle { x: 34; y: 324; width: parent.width - 68; height: 72; radius: 26; color: Theme.night; Word { anchors.centerIn: parent; width: 150; color: Theme.you } }
            }
            Tile { x: 500; y: 34; width: 140; height: 150; rotation: 10; radius: 44; face: Theme.violet; rim: Theme.rim(face); inlay: "#99FFFFFF"; Icon { anchors.centerIn: parent; width: 90; name: "star"; tint: Theme.you } }
        }
    }

    // ---- The player answers, then the rival gets questions with the player's boosters
    Scene {
        sourceComponent: Ground {
            Player { x: 86; y: 50; width: 190; ring: Theme.you; figure.name: "🦊" }
            Player { x: 536; y: 50; width: 190; figure.name: "🐙" }
            Icon { x: 346; y: 84; width: 120; name: "next"; tint: Theme.you }

            Repeater {
                model: ["🌍", "🎸", "📚"]
                Item {
                    y: 284 + 100 * index

                    Tile { x: 60; width: 152; height: 88; radius: 30; lip: 8; face: Theme.categories[[1, 9, 10][index]]; Icon { anchors.centerIn: parent; width: 58; name: modelData } }
                    Mark { x: 232; y: 10 }
                }
            }
            Repeater {
                model: ["🧊", "mud", "💣"]
                Tile { x: 556; y: 284 + 100 * index; width: 152; height: 88; radius: 30; lip: 8; face: Theme.violet; Icon { anchors.centerIn: parent; width: 62; name: modelData } }
            }
            Repeater {
                model: 3
                Icon { x: 392; y: 300 + 100 * index; width: 56; name: "next"; tint: Theme.ice }
            }
        }
    }

    // ---- Rounds, and who has won them
    Scene {
        sourceComponent: Ground {
            Player { x: 86; y: 40; width: 170; ring: Theme.you; figure.name: "🦊" }
            Player { x: 556; y: 40; width: 170; figure.name: "🐙" }
            Rectangle {
                x: 291
                y: 62
                width: 230
                height: 126
                radius: 44
                color: Theme.night
                PlainText { anchors.fill: parent; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 76; text: "2 – 1" }
            }
            Repeater {
                model: [[165, 140], [90, 150], [180, 120]]
                Tile {
                    readonly property var scores: modelData
                    readonly property bool isWon: scores[0] > scores[1]

                    id: round
                    x: 50
                    y: 252 + 108 * index
                    width: 712
                    height: 98
                    radius: 34
                    lip: 8

                    Rectangle { x: 316; y: 10; width: 80; height: 70; radius: 26; color: Theme.night; PlainText { anchors.fill: parent; horizontalAlignment: Text.AlignHCenter; color: Theme.ice; text: index + 1 } }
                    Repeater {
                        model: 2
                        Item {
                            readonly property bool isWinner: round.isWon === (index === 0)

                            x: index === 0 ? 0 : 396
                            width: 316
                            height: parent.height

                            PlainText { x: 88; width: 140; height: parent.height; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 56; color: parent.isWinner ? Theme.you : Theme.ice; text: round.scores[index] }
                            Icon { x: index === 0 ? 30 : 230; anchors.verticalCenter: parent.verticalCenter; width: 60; name: "crown"; tint: Theme.you; visible: parent.isWinner }
                        }
                    }
                }
            }
        }
    }
}
