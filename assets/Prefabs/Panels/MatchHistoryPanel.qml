import QtQuick
import Brainwisp

MatchHistoryPanel {
    fillsParent: true

    PageGround {}
    PageHeader {}
}
