import QtQuick
import Brainwisp

ProfilePanelReactionsPage {
    id: page
}
