import QtQuick
import Brainwisp

// A button with a text. The colour of its face tells its kind, and sets the colours of rim and text. Of Theme, use
// `you` (the one main button of a view), `sky` (second), `blue` (quiet), `violet` (duels), `right` (accept), `wrong` (danger) or `paper` (price).
Touchable {
    enum Size { S, M, L, Play }
    property int size: TileButton.M
    property color face: Theme.you
    property color rim: Theme.rim(face)
    property alias text: label.text
    property alias label: label
    property string icon                    // name of an icon before the text
    property color iconTint: label.color
    property alias currency: coin.name      // name of an icon after the text, in its own colours
    property alias coin: coin
    property bool leading: false            // icon and text begin at the left, as in menus
    property alias radius: tile.radius
    readonly property var look: Theme.buttons[size]
    readonly property real iconRoom: ((picture.visible ? 1 : 0) + (coin.visible ? 1 : 0)) * (look.icon + (text ? look.gap : 0))

    id: button
    implicitWidth: label.implicitWidth + iconRoom + 2 * look.padding
    implicitHeight: look.height

    Tile {
        id: tile
        anchors.fill: parent
        face: button.interactable ? button.face : Theme.felt
        rim: button.rim
        radius: button.look.radius
        lip: button.interactable ? button.look.lip : 0
        inlay: button.size >= TileButton.L && button.interactable ? "#99FFFFFF" : "transparent"
        sunk: button.dip

        Row {
            x: button.leading ? 36 : (parent.width - width) / 2
            anchors.verticalCenter: parent.verticalCenter
            spacing: button.look.gap

            Icon {
                id: picture
                anchors.verticalCenter: parent.verticalCenter
                visible: name !== ""
                name: button.icon
                width: button.look.icon
                tint: button.iconTint
            }
            PlainText {
                id: label
                anchors.verticalCenter: parent.verticalCenter
                visible: text !== ""
                width: Math.min(implicitWidth, button.width - button.iconRoom - (button.leading ? 60 : button.look.padding))
                horizontalAlignment: Text.AlignHCenter
                font.pixelSize: button.look.text
                smallest: button.look.text * 0.8
                color: button.interactable ? Theme.textOn(button.face) : Theme.ice
            }
            Icon {
                id: coin
                anchors.verticalCenter: parent.verticalCenter
                visible: name !== ""
                width: button.look.icon
            }
        }
    }
}
