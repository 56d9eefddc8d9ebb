import QtQuick
import Brainwisp
import Brainwisp.Developer

TestButtons {
    width: 480
    height: 620

    component StateButton: TileButton {
        property alias mark: mark
        width: 480
        face: Theme.blue
        Rectangle { id: mark; x: 30; y: 48; width: 28; height: 28; radius: 14 }
    }

    Column {
        spacing: 20
        StateButton { objectName: "btnSR"; text: "Log"; mark.objectName: "imgSR" }
        StateButton { objectName: "btnInstants"; text: "Hide instants"; mark.objectName: "imgInstants" }
        TileButton { objectName: "btnClearPrefs"; width: 480; text: "Clear prefs"; face: Theme.wrong }
        TileButton { objectName: "btnClearAssets"; width: 480; text: "Clear assets"; face: Theme.wrong }
    }
}
