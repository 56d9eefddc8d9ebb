import QtQuick
import Brainwisp

// The bar at the top of a panel, with the back button and a title. The title grows as the height goes from `closedHeight` to `openHeight`.
Rectangle {
    readonly property int closedHeight: 160
    readonly property int openHeight: 390
    readonly property real opened: Math.max(0, Math.min(1, (height - closedHeight) / (openHeight - closedHeight)))
    property alias title: title.text
    property alias titleLabel: title
    property alias subtitle: subtitle.text      // a second, small line
    property alias subtitleLabel: subtitle
    property alias backButton: backButton

    id: header
    width: parent.width
    height: closedHeight
    color: Theme.night

    IgnoreSafeArea {
        width: header.width
        height: header.closedHeight
        changeBottom: false
        Rectangle { anchors.fill: parent; color: header.color }
    }
    IconButton {
        id: backButton
        objectName: "btnBack"
        x: 24
        y: 20
        width: 112
        height: 120
        icon: "back"
    }
    PlainText {
        id: title
        anchors {
            horizontalCenter: parent.horizontalCenter
            verticalCenter: parent.top
            verticalCenterOffset: (subtitle.text ? 60 : 80) + 172 * header.opened
        }
        width: (header.width - 320) / scale
        horizontalAlignment: Text.AlignHCenter
        font.pixelSize: Theme.hero
        smallest: 66
        scale: (56 + (Theme.hero - 56) * header.opened) / Theme.hero
    }
    PlainText {
        id: subtitle
        y: 96 + 200 * header.opened
        x: 160
        width: header.width - 320
        horizontalAlignment: Text.AlignHCenter
        font.pixelSize: 34
        color: Theme.ice
    }
}
