import QtQuick
import Brainwisp

RateUsPopup {
    fillsParent: true

    PopupFrame {
        boxHeight: 640

        PlainText {
            objectName: "txtMessage"
            x: 80
            y: 90
            width: parent.width - 160
            height: 230
            running: true
            wrapMode: Text.Wrap
            elide: Text.ElideNone
            lineHeight: 1.1
            font.pixelSize: 56
            smallest: 44
            horizontalAlignment: Text.AlignHCenter
            color: Theme.ink
        }
        Row {
            objectName: "stars"
            x: (parent.width - width) / 2
            y: 360
            spacing: 8

            Repeater {
                model: 5
                Touchable {
                    id: star
                    objectName: "btnStar"
                    width: 148
                    height: 160

                    Item {
                        anchors.centerIn: parent
                        width: 140
                        height: width
                        scale: 1 - 0.1 * star.dip

                        Icon { width: parent.width; name: "star"; tint: Theme.paperRim }
                        Item {
                            objectName: "imgStar"
                            anchors.fill: parent
                            opacity: 0

                            Icon { y: 10; width: parent.width; name: "star"; tint: Theme.rim(Theme.you) }
                            Icon { width: parent.width; name: "star"; tint: Theme.you }
                        }
                    }
                }
            }
        }
    }
}
