import QtQuick
import Brainwisp
import "." as Items

// The player's balances, which come down from above over a sheet
Item {
    readonly property point anchorPoint: Qt.point(0.5, 1)

    objectName: "rtHeader"
    width: parent.width
    height: 128
    transformOrigin: Item.Top

    Items.MainHeaderLayout { objectName: "mMainHeaderLayout"; width: parent.width }
}
