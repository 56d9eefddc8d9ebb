import QtQuick
import Brainwisp
import Brainwisp.Developer

DebugPanel {
    fillsParent: true

    IconButton { objectName: "btnOpen"; x: 24; y: 240; icon: "info" }

    Rectangle {
        objectName: "panel"
        x: 40
        y: 240
        width: parent.width - 80
        height: 900
        radius: 48
        color: Theme.night

        ScrollArea {
            objectName: "scrollRect"
            anchors { fill: parent; margins: 40; topMargin: 130 }
            contentHeight: log.implicitHeight

            PlainText { id: log; objectName: "debugText"; width: parent.width; running: true; wrapMode: Text.Wrap; elide: Text.ElideNone; font.pixelSize: 34 }
        }
        IconButton { objectName: "btnClose"; x: parent.width - width - 24; y: 0; icon: "close" }
    }
}
