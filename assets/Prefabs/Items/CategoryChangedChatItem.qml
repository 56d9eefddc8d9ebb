import Brainwisp

CategoryChangedChatItemLayout {
    width: 812
    height: notice.height

    Notice {
        id: notice
        objectName: "imgBG"
        label.objectName: "txtItem"
        Icon { objectName: "imgItem"; anchors.centerIn: parent; width: 60 }
    }
}
