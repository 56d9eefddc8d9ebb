import QtQuick
import Brainwisp

ProfilePanelCoversPage {
    id: page
}
