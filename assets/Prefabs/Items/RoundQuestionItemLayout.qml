import QtQuick
import Brainwisp
import "." as Items

RoundQuestionItemLayout {
    component Line: Rectangle { y: 79; width: 220; height: 12; color: Theme.night }

    id: cell
    width: 440                      // the distance between the middles of the two results
    height: 170

    Rectangle { x: (parent.width - width) / 2; width: 32; height: parent.height; color: Theme.night }
    Line { visible: myResult.visible || myAvatar.visible }
    Line { x: 220; visible: othersResult.visible || othersAvatar.visible }

    Touchable {
        objectName: "btnRoundCenter"
        x: (parent.width - width) / 2
        y: 9
        width: 190
        height: 152

        Tile {
            objectName: "goDefaultRoundCenter"
            anchors.fill: parent
            radius: 44
            lip: 12

            Rectangle {
                anchors { fill: parent; margins: 14 }
                radius: 32
                color: Theme.night
                PlainText { objectName: "txtQuestionCount"; anchors.fill: parent; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 56 }
            }
        }
        Item {
            objectName: "goPastRoundCenter"
            anchors.fill: parent

            Tile {
                objectName: "imgCategoryBg"
                anchors.fill: parent
                radius: 44
                lip: 12
                sunk: parent.parent.dip

                Icon { objectName: "imgCategoryIcon"; anchors.centerIn: parent; width: 84 }
            }
        }
    }

    Items.RoundQuestionResultLayout { id: myResult; objectName: "mMyRoundQuestionResultLayout"; isLeft: true }
    Items.RoundQuestionResultLayout { id: othersResult; objectName: "mOppRoundQuestionResultLayout"; x: parent.width }
    Items.VersusAvatarView { id: myAvatar; objectName: "mMyAvatarView"; x: -width / 2; y: (parent.height - height) / 2; ring: Theme.you }
    Items.VersusAvatarView { id: othersAvatar; objectName: "mOppAvatarView"; x: parent.width - width / 2; y: (parent.height - height) / 2 }
}
