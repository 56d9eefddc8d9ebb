import QtQuick
import Brainwisp

TechnologyLogoLayout {
    width: 480
    height: 480

    Medal { category: 11 }
    Picture { x: 80; y: 40; source: "Logos/Robot" }
    Rectangle { objectName: "imgLight"; x: 192; y: 326; width: 28; height: 28; radius: 14; color: Theme.red }
    Rectangle { objectName: "imgLight"; x: 226; y: 326; width: 28; height: 28; radius: 14; color: Theme.you }
    Rectangle { objectName: "imgLight"; x: 260; y: 326; width: 28; height: 28; radius: 14; color: Theme.right }
}
