import QtQuick
import Brainwisp
import "." as Items

QuestionPanelTimerPlayerLayout {
    width: 116
    height: 116
    visible: false

    Items.AvatarView { objectName: "avatar"; width: parent.width }
    Icon { objectName: "imgPositiveBooster1"; x: 52; y: 52; width: 80; scale: 0 }
}
