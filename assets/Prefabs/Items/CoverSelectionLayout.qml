import QtQuick
import Brainwisp

CoverSelectionLayout {
    id: cell
    width: 484
    height: 266

    ChoiceTile {
        width: cell.width
        height: 212

        Rectangle { id: frame; objectName: "premiumBG"; anchors.fill: parent; radius: 48; color: Theme.violet }
        Picture {
            objectName: "mCoverImg"
            anchors { fill: parent; margins: frame.visible ? 8 : 0 }
            cutRadius: 44
        }
    }
    PlainText { objectName: "txtTitle"; y: 218; width: cell.width; height: 48; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 36; color: Theme.ice }
}
