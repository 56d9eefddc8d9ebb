import QtQuick
import Brainwisp
import "../Items" as Items

TutorialPopup {
    component Centered: PlainText {
        x: (parent.width - width) / 2
        width: parent.width - 120
        horizontalAlignment: Text.AlignHCenter
        wrapMode: Text.Wrap
        color: Theme.ink
    }

    fillsParent: true

    PopupFrame {
        boxHeight: 1492
        closeButton.visible: false

        Items.TutorialPictures { x: (parent.width - width) / 2; y: 96 }

        Centered { objectName: "txtTitle"; y: 720; height: 90; font.pixelSize: 68; smallest: 48 }
        Centered { objectName: "txtDesc"; y: 818; height: 180; running: true; font.pixelSize: 50; smallest: 40; lineHeight: 1.1 }
        Centered { objectName: "txtSubDesc"; y: 1008; height: 160; font.pixelSize: 48; smallest: 38; lineHeight: 1.1; color: Theme.inkSoft }

        IconButton { id: back; objectName: "btnBack"; x: 80; y: 1222; width: 200; height: 176; radius: 48; face: Theme.sky; icon: "back"; iconSize: 76 }
        TileButton {
            objectName: "btnNext"
            label.objectName: "txtNextBtn"
            x: back.visible ? 304 : 80
            y: 1222
            width: parent.width - 80 - x
            size: TileButton.L
        }
        TileButton {
            objectName: "btnSkipAll"
            x: parent.width - width + 24
            y: -30
            width: Math.max(180, implicitWidth)
            height: 108
            radius: 36
            face: Theme.blue
            label.font.pixelSize: 42
            LocalizedText { type: "TUTORIAL_POPUP_SKIP_BUTTON" }
        }
    }
}
