import Brainwisp

BetChangedChatItemLayout {
    width: 812
    height: notice.height

    Notice {
        id: notice
        label.objectName: "txtItem"
        Icon { objectName: "imgItem"; anchors.centerIn: parent; width: 60 }
    }
}
