import Brainwisp
import "." as Items

FriendListLayout {
    readonly property alias above: list.above
    property alias bottomRoom: list.bottomRoom

    Items.SectionList { id: list; objectName: "mList"; anchors.fill: parent }
}
