import QtQuick
import Brainwisp

MainHeaderLayout {
    readonly property real room: Math.min(1080, width)
    readonly property real spare: Math.max(0, room - 978)       // by how much the header is wider than on the narrowest screen

    id: header
    height: 128

    IgnoreSafeArea {
        width: header.width
        height: header.height
        changeBottom: false

        Rectangle {
            anchors.fill: parent
            color: Theme.night
        }
    }
    Item {
        x: (header.width - width) / 2
        width: header.room - 56
        height: header.height

        Purse {
            objectName: "btnTrophyDetail"
            y: 20
            width: 198 + 0.12 * header.spare
            icon { objectName: "imgTrophy"; name: "trophy" }
            label.objectName: "txtTrophyValue"
            buyButton.visible: false
        }
        Purse {
            objectName: "btnTicketDetail"
            y: 20
            width: 198 + 0.12 * header.spare
            visible: false
            icon { objectName: "imgTicket"; name: "ticket" }
            label.objectName: "txtTicketCount"
            buyButton.objectName: "btnBuyTicket"
        }
        Purse {
            objectName: "btnGemsDetail"
            x: 210 + 0.29 * header.spare
            y: 20
            width: 226 + 0.12 * header.spare
            icon { objectName: "imgGem"; name: "gem" }
            label.objectName: "txtGemCount"
            buyButton.objectName: "btnBuyGem"
        }
        Purse {
            objectName: "btnCoinsDetail"
            x: 448 + 0.58 * header.spare
            y: 20
            width: 226 + 0.12 * header.spare
            icon { objectName: "imgCoin"; name: "coin" }
            label.objectName: "txtCoinCount"
            buyButton.objectName: "btnBuyCoin"
        }
        Purse {
            objectName: "btnEnergyDetail"
            x: parent.width - width
            y: 20
            width: 236 + 0.12 * header.spare
            icon { objectName: "imgEnergy"; name: "energy" }
            label.objectName: "txtEnergyCount"
            buyButton.objectName: "btnBuyEnergy"

            TimePlate {
                objectName: "energyTimerContainer"
                x: (parent.width - width) / 2
                y: 64
                width: 116
                visible: false
                label.objectName: "txtEnergyTimer"
            }
        }
    }
    Item { objectName: "rtAnimPanel"; visible: false }
}
