import QtQuick
import Brainwisp

VersusUseBoosterSlotLayout {
    width: 130
    height: 130

    Rectangle { anchors.fill: parent; radius: 34; color: "#E0CB9C" }
    Rectangle {
        objectName: "goSkippedBoosterSlotBg"
        anchors.fill: parent
        radius: 34
        color: Theme.felt

        Icon { anchors.centerIn: parent; width: 72; name: "minus"; tint: Theme.ice }
    }
    Rectangle {
        objectName: "cgActiveBoosterSlotBg"
        anchors.fill: parent
        radius: 34
        color: Theme.you

        Icon { anchors.centerIn: parent; width: 72; name: "plus"; tint: Theme.ink }
    }
    Rectangle {
        objectName: "goBooster"
        anchors.fill: parent
        radius: 34
        color: Theme.violet

        Icon { objectName: "imgBooster"; anchors.centerIn: parent; width: 104 }
    }
}
