import QtQuick
import Brainwisp
import "." as Items

TrophyRoadItem {
    TrophyRoadStep {
        reward.visible: false
        boxed: Items.TrophyRoadContentItem { objectName: "mItem" }
    }
}
