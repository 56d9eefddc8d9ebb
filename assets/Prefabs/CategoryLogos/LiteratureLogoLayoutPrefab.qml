import QtQuick
import Brainwisp

LiteratureLogoLayout {
    width: 480
    height: 480

    Medal { category: 10 }
    Rectangle { x: 60; y: 366; width: 360; height: 28; radius: 14; color: "#7E3A10" }
    Rectangle { x: 60; y: 356; width: 360; height: 28; radius: 14; color: "#B4591C" }
    Picture { objectName: "imgBookBlue"; x: 298; y: 106; source: "Logos/BookBlue" }
    Picture { objectName: "imgBookPink"; x: 190; y: 120; source: "Logos/BookPink"; transformOrigin: Item.BottomRight; rotation: 10 }
    Picture { objectName: "imgBookYellow"; x: 108; y: 140; source: "Logos/BookYellow"; transformOrigin: Item.BottomRight; rotation: 12 }
}
