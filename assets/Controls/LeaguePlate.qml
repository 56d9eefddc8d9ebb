import QtQuick
import Brainwisp

// A plate in the colour of a player's league, with the league's icon and name. Code sets all three.
Item {
    height: 132

    Tile {
        id: league
        objectName: "imgLeagueBG"
        anchors.fill: parent
        radius: 40
        lip: 8

        Rectangle {
            x: 14
            y: 14
            width: 96
            height: 96
            radius: Theme.corner(28)
            color: Theme.night
            Icon { objectName: "imgLeagueIcon"; anchors.centerIn: parent; width: 70; rotation: -8 }
        }
        PlainText { objectName: "txtLeagueName"; x: 128; width: parent.width - x - 16; height: parent.height; font.pixelSize: 44; smallest: 30; color: Theme.on(league.face) }
    }
}
