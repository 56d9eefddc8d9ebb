import QtQuick
import Brainwisp

HistoryLogoLayout {
    width: 480
    height: 480

    Medal { category: 3 }
    Picture { x: 70; y: 24; source: "Logos/Helmet" }
}
