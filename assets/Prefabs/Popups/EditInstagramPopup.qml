import QtQuick
import Brainwisp

EditInstagramPopup {
    fillsParent: true

    PopupFrame { boxHeight: 900 }
}
