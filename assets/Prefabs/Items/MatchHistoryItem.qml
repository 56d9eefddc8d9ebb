import QtQuick
import Brainwisp
import "." as Items

MatchHistoryItemLayout {
    // The result of the match, across the upper edge of the row
    component Outcome: Rectangle {
        property string sign

        width: parent.width
        height: 80
        radius: 44

        Rectangle { y: 40; width: parent.width; height: 40; color: parent.color }
        Icon { x: parent.width - width - 36; anchors.verticalCenter: parent.verticalCenter; width: 48; name: parent.sign; tint: Theme.textOn(parent.color) }
    }

    id: row
    width: parent ? parent.width : 0
    height: 366

    Touchable {
        id: button
        objectName: "btnItem"
        anchors.fill: parent

        Tile {
            anchors.fill: parent
            radius: 44
            sunk: button.dip

            Outcome { objectName: "mWinBg"; color: Theme.right; sign: "up" }
            Outcome { objectName: "mLoseBg"; color: Theme.wrong; sign: "down" }
            Rectangle {
                x: 24
                y: 14
                width: time.width + 44
                height: 52
                radius: 26
                color: Theme.night

                Row {
                    id: time
                    anchors.centerIn: parent
                    spacing: 12

                    Icon { objectName: "imgClockIcon"; anchors.verticalCenter: parent.verticalCenter; width: 34; name: "clock" }
                    PlainText { objectName: "txtMatchTime"; height: 52; font.pixelSize: 34; color: Theme.ice }
                }
            }

            // ---- A match with several players
            ScrollArea {
                objectName: "mModeLayouts"
                y: 92
                width: parent.width
                height: 252
                flickableDirection: Flickable.HorizontalFlick
                contentWidth: Math.max(width, players.width + 60)

                Row {
                    id: players
                    objectName: "mContentRectTransform"
                    x: 30
                    spacing: 30
                }
            }

            // ---- A duel
            Item {
                objectName: "mModeLayouts"
                y: 92
                width: parent.width
                height: 252

                Row {
                    x: 30
                    spacing: 16

                    Items.ZindleMatchHistoryProfileItemLayout { objectName: "mZindleProfileItemLayouts" }
                    Items.ZindleMatchHistoryProfileItemLayout { objectName: "mZindleProfileItemLayouts" }
                }
                TileButton {
                    objectName: "btnRematch"
                    x: parent.width - width - 30
                    y: 60
                    width: 320
                    face: Theme.sky
                    LocalizedText { type: "REMATCH" }
                }
                SentMark { objectName: "goRequestSentLabel"; x: parent.width - width - 30; y: 60; width: 320; height: 122 }
            }
        }
    }
}
