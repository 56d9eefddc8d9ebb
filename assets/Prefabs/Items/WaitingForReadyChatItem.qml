import QtQuick
import Brainwisp

Item {
    width: 812
    height: notice.height

    Notice {
        id: notice
        label.data: LocalizedText { type: "LOBBY_PANEL_WAITING_FOR_READY_INFO" }
        Icon {
            anchors.centerIn: parent
            width: 56
            name: "turner"
            tint: Theme.you
            RotationAnimator on rotation { from: 0; to: 360; duration: 1200; loops: 8 }
        }
    }
}
