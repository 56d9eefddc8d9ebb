import QtQuick
import Brainwisp

ProfilePanelEmotesPage {
    id: page
}
