import QtQuick
import Brainwisp

// Room for the emotes of a pack.
Grid {
    objectName: "mEmotePackImages"
    anchors.centerIn: parent
    columns: 3
    spacing: 4

    Icon { width: 62 }
    Icon { width: 62 }
    Icon { width: 62 }
    Icon { width: 62 }
    Icon { width: 62 }
    Icon { width: 62 }
    Icon { width: 62 }
    Icon { width: 62 }
    Icon { width: 62 }
}
