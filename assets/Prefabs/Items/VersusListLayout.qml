import Brainwisp
import "." as Items

VersusListLayout {
    id: section
    width: parent ? parent.width : 0
    height: list.height

    Items.SectionList { id: list; objectName: "mList" }
}
