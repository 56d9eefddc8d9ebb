import QtQuick
import Brainwisp

EditProfilePopup {
    fillsParent: true

    PopupFrame { boxHeight: 900 }
}
