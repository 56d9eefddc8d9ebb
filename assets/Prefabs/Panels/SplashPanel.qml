import QtQuick
import Brainwisp

SplashPanel {
    fillsParent: true

    PageGround {}
    Icon { x: (parent.width - width) / 2; y: parent.height / 2 - 420; width: 432; height: 392; name: "Splash/Brain" }
    Icon { x: (parent.width - width) / 2; y: parent.height / 2 + 20; width: 660; height: 303; name: "Splash/Title" }
    LoadingBar { x: (parent.width - width) / 2; y: parent.height - 290 }
}
