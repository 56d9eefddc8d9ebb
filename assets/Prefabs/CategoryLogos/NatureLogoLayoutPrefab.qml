import QtQuick
import Brainwisp

NatureLogoLayout {
    width: 480
    height: 480

    Medal { category: 4 }
    Picture { x: 40; y: 30; source: "Logos/Tree" }
    Picture { objectName: "imgCloud"; y: 60; source: "Logos/Cloud" }
    Picture { objectName: "imgCloud"; y: 230; width: 160; height: 87; source: "Logos/Cloud" }
    Picture { objectName: "imgCloud"; y: -20; width: 120; height: 65; source: "Logos/Cloud" }
}
