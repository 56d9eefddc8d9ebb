import QtQuick
import Brainwisp

MovieTvLogoLayout {
    width: 480
    height: 480

    Medal { category: 5 }
    Picture { x: 80; y: 170; source: "Logos/ClapperBoard" }
    Picture { objectName: "imgClapper1"; x: 78; y: 126; source: "Logos/ClapperArm"; transformOrigin: Item.BottomLeft; rotation: -22 }
}
