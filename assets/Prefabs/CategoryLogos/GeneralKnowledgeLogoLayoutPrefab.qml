import QtQuick
import Brainwisp

GeneralKnowledgeLogoLayout {
    width: 480
    height: 480

    Medal { category: 1 }
    Picture { x: 60; y: 36; source: "Logos/Owl" }
    Picture { objectName: "imgRope"; x: 372; y: 112; source: "Logos/Tassel"; transformOrigin: Item.Top }
}
