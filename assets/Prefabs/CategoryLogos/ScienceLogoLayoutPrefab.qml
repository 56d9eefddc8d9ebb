import QtQuick
import Brainwisp

ScienceLogoLayout {
    width: 480
    height: 480

    Medal { category: 8 }
    // Two glasses with a liquid, from which bubbles rise.
    Picture { x: 60; y: 74; source: "Logos/FlaskBack" }
    Item {
        objectName: "rtLiquidMask1"
        x: 72
        y: 266
        width: 206
        height: 24
        clip: true
        Picture { objectName: "rtLiquidBack1"; source: "Logos/Wave"; tint: "#FFB3D6" }
        Picture { objectName: "rtLiquidFront1"; x: parent.width - width; y: 4; source: "Logos/Wave"; tint: "#F0529C" }
    }
    Item {
        x: 175
        y: 325
        Picture { objectName: "imgBottle1Bubble1"; x: -10; y: -5; width: 34; height: 34; scale: 0; source: "Logos/Bubble" }
        Picture { objectName: "imgBottle1Bubble2"; x: -30; y: 5; width: 26; height: 26; scale: 0; source: "Logos/Bubble" }
        Picture { objectName: "mBobble1Particle"; opacity: 0; source: "Logos/Burst" }
    }
    Picture { x: 60; y: 74; source: "Logos/FlaskFront" }

    Picture { x: 306; y: 140; source: "Logos/TubeBack" }
    Item {
        objectName: "rtLiquidMask2"
        x: 324
        y: 244
        width: 76
        height: 24
        clip: true
        Picture { objectName: "rtLiquidBack2"; source: "Logos/Wave"; tint: "#D5FFA6" }
        Picture { objectName: "rtLiquidFront2"; x: parent.width - width; y: 4; source: "Logos/Wave"; tint: Theme.right }
    }
    Item {
        x: 362
        y: 295
        Picture { objectName: "imgBottle2Bubble1"; x: -4; y: -5; width: 24; height: 24; scale: 0; source: "Logos/Bubble" }
        Picture { objectName: "imgBottle2Bubble2"; x: -20; y: 5; width: 20; height: 20; scale: 0; source: "Logos/Bubble" }
        Picture { objectName: "mBobble2Particle"; width: 90; height: 90; opacity: 0; source: "Logos/Burst" }
    }
    Picture { x: 306; y: 140; source: "Logos/TubeFront" }
}
