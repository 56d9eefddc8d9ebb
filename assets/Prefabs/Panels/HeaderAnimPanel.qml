import QtQuick
import Brainwisp
import "../Items" as Items

HeaderAnimPanel {
    id: panel
    fillsParent: true
    visible: false

    IgnoreSafeArea {
        width: panel.width
        height: panel.height

        Rectangle {
            objectName: "imgBack"
            anchors.fill: parent
            color: "black"
        }
    }
    // The header waits here, above the screen, and comes down over the page's own header.
    Item {
        y: -200
        width: panel.width
        height: 128

        Item {
            objectName: "rtHeader"
            width: parent.width
            height: 128

            Rectangle {         // fills the gap when the header swings down a little too far
                y: -200
                width: parent.width
                height: 200
                color: Theme.night
            }
            Items.MainHeaderLayout { objectName: "mHeaderLayout"; width: panel.width }
        }
    }
}
