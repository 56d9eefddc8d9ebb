import QtQuick
import Brainwisp

ArtCultureLogoLayout {
    width: 480
    height: 480

    Medal { category: 7 }
    Picture { x: 90; y: 40; source: "Logos/Portrait" }
    Rectangle { objectName: "imgEyeLeft"; x: 205; y: 190; width: 14; height: 14; radius: 7; color: Theme.ink }
    Rectangle { objectName: "imgEyeRight"; x: 253; y: 190; width: 14; height: 14; radius: 7; color: Theme.ink }
}
