import QtQuick
import Brainwisp

BoostersInfoPanel {
    fillsParent: true

    PageGround {}
    ScrollArea {
        id: srBoosters
        objectName: "srBoosters"
        anchors.fill: parent
        clip: false
        contentHeight: content.y + content.height + 80

        Column {
            id: content
            objectName: "rtContent"
            x: (srBoosters.width - width) / 2
            y: header.openHeight + 36
            width: Math.min(1000, srBoosters.width - 2 * Theme.margin)
            spacing: 24
        }
    }
    ShrinkingHeader {
        id: header
        page: srBoosters
        LocalizedText { type: "BOOSTERS_INFO_PANEL_TITLE"; target: "title" }
        LocalizedText { type: "BOOSTERS_INFO_PANEL_BOOSTERS_INFO"; target: "subtitle" }
    }
}
