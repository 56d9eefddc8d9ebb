import QtQuick
import Brainwisp

ProfilePanelAvatarsPage {
    id: page
}
