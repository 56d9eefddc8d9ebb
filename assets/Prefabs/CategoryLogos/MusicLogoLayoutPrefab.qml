import QtQuick
import Brainwisp

MusicLogoLayout {
    width: 480
    height: 480

    Medal { category: 9 }
    Picture { x: 54; y: 50; source: "Logos/Gramophone" }
    Picture { objectName: "imgNote1"; source: "Logos/Note1" }
    Picture { objectName: "imgNote2"; source: "Logos/Note2" }
}
