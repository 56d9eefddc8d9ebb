import QtQuick
import Brainwisp

BoosterUnlockPopup {
    fillsParent: true

    BoosterFrame {
        PlainText { width: parent.width; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 56; smallest: 44; color: Theme.you; LocalizedText { type: "BOOSTER_UNLOCK_POPUP_TITLE" } }
        PlainText { objectName: "txtSubtitle"; width: parent.width; horizontalAlignment: Text.AlignHCenter; font.pixelSize: Theme.body; color: Theme.ice; LocalizedText { type: "BOOSTER_UNLOCK_POPUP_DESC" } }
    }
}
