import QtQuick
import Brainwisp

Sport2LogoLayout {
    width: 480
    height: 480

    Medal { category: 6 }
    Picture { x: 110; y: 24; source: "Logos/Hoop" }
    Rectangle { objectName: "imgBallShadow"; x: 146; y: 392; width: 188; height: 28; radius: 14; color: "#A72B48" }
    Picture { objectName: "imgBall"; x: 130; y: 190; width: 220; height: 220; source: "Logos/Basketball" }
}
