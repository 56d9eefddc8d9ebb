import QtQuick
import Brainwisp
import "." as Items

GameEndPanelPlayerLayout {
    component Gain: Row {
        property alias icon: icon
        property alias label: label

        anchors.horizontalCenter: parent.horizontalCenter
        spacing: 12
        Icon { id: icon; anchors.verticalCenter: parent.verticalCenter; width: 52 }
        PlainText { id: label; height: 60; font.pixelSize: 44 }
    }
    component Arm: Icon { objectName: "mArm"; y: 20; width: 96; name: "👋"; transformOrigin: Item.Bottom }

    id: column
    width: 300
    height: 620

    Touchable {
        id: button
        objectName: "btnLayout"
        anchors.fill: parent

        Tile {
            anchors.fill: parent
            radius: 48
            lip: 14
            sunk: button.dip

            Arm { x: -10 }
            Arm { x: parent.width - 86 }
            Icon { objectName: "imgCircle"; x: 50; y: 30; width: 200; name: "dot"; tint: Theme.seam }
            Items.AvatarView { objectName: "imgProfile"; x: 66; y: 44; width: 168 }
            PlainText { objectName: "txtRank"; x: 20; y: 190; width: 60; height: 60; font.pixelSize: 48; color: Theme.you }
            PlainText { objectName: "txtNickname"; x: 16; y: 250; width: parent.width - 32; height: 60; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 40; smallest: 28 }
            PlainText { objectName: "txtFinalScore"; y: 310; width: parent.width; height: 80; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 64 }
            Column {
                y: 410
                width: parent.width
                spacing: 10
                Gain { icon { objectName: "imgTrophy"; name: "trophy" } label.objectName: "txtPlusTrophy" }
                Gain { icon { objectName: "imgCoin"; name: "coin" } label.objectName: "txtPlusCoin" }
                Gain { icon.objectName: "imgBetIcon"; label.objectName: "txtDeltaBet" }
            }
        }
    }
}
