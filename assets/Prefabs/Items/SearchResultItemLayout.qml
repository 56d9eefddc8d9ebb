import QtQuick
import Brainwisp
import "." as Items

SearchResultItemLayout {
    id: row
    height: 180

    Touchable {
        id: button
        objectName: "btnItem"
        anchors.fill: parent

        Tile {
            anchors.fill: parent
            radius: 44
            sunk: button.dip
            face: plate.color

            Picture { objectName: "imgCover"; anchors.fill: parent; cutRadius: 44 }
            Items.AvatarView { objectName: "imgProfile"; x: 22; y: 18; width: 130 }
            Rectangle {
                id: plate
                objectName: "imgNicknameBG"
                x: 176
                y: 50
                width: parent.width - x - (add.visible ? 180 : 30)
                height: 76
                radius: 30
                color: Theme.night
                PlainText { objectName: "txtNickname"; x: 24; width: parent.width - 48; height: parent.height; font.pixelSize: 42; smallest: 30; color: Theme.on(plate.color) }
            }
        }
    }
    IconButton { id: add; objectName: "btnAdd"; x: parent.width - 156; y: 28; width: 130; height: 124; face: Theme.right; icon: "plus" }
}
