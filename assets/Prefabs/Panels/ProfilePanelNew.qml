import QtQuick
import Brainwisp

ProfilePanelNew {
    fillsParent: true

    PageGround {}
    PageHeader {}
}
