import QtQuick
import Brainwisp

ImageCropper {
    fillsParent: true

    PopupFrame {
        boxHeight: 1190
        titleLabel.data: LocalizedText { type: "PROFILE_UPLOAD_CROP_HEADER" }

        ScrollArea {
            id: area
            objectName: "srPicture"
            x: (parent.width - width) / 2
            y: 190
            width: 720
            height: width
            flickableDirection: Flickable.HorizontalAndVerticalFlick
            boundsBehavior: Flickable.StopAtBounds

            Picture {
                objectName: "imgPicture"
                width: area.contentWidth
                height: area.contentHeight
            }
        }
        Rectangle {
            anchors { fill: area; margins: -10 }
            radius: 20
            color: "transparent"
            border { width: 12; color: Theme.you }
        }
        Row {
            x: area.x - 10
            y: area.y + area.height + 50
            spacing: 28

            IconButton { objectName: "btnSmaller"; width: 144; height: 144; face: Theme.sky; icon: "minus" }
            IconButton { objectName: "btnLarger"; width: 144; height: 144; face: Theme.sky; icon: "plus" }
            TileButton {
                objectName: "btnDone"
                width: area.width + 20 - 2 * (144 + parent.spacing)
                height: 144
                LocalizedText { type: "OK_BUTTON_TEXT"; textCase: LocalizedText.TO_UPPER }
            }
        }
    }
}
