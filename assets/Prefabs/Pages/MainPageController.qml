import QtQuick
import Brainwisp

MainPageController {
    fillsParent: true

    TablePattern { anchors.fill: parent }
}
