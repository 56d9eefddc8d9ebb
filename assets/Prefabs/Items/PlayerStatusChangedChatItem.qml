import Brainwisp
import "." as Items

PlayerStatusChangedChatItemLayout {
    width: 812
    height: notice.height

    Notice {
        id: notice
        objectName: "imgBackground"
        label.objectName: "txtInfo"
        Items.AvatarView { objectName: "imgProfile"; width: 68 }
    }
}
