import QtQuick
import Brainwisp

SmallCurrencyAnimation {
    fillsParent: true
    positiveColor: Theme.right
    negativeColor: Theme.red

    Item {
        objectName: "mSmallCurrencyContainer"
        x: (parent.width - width) / 2
        y: (parent.height - height) / 2
        width: plate.width
        height: plate.height
        visible: false

        Rectangle {
            id: plate
            objectName: "mCanvasGroup"
            width: amount.x + amount.implicitWidth + 36
            height: 108
            radius: height / 2
            color: Theme.night
            border { width: 4; color: Theme.felt }
            layer { enabled: opacity < 1; smooth: true }

            Icon { objectName: "imgCurrency"; x: 20; anchors.verticalCenter: parent.verticalCenter; width: 84 }
            PlainText { id: amount; objectName: "txtAmount"; x: 116; anchors.verticalCenter: parent.verticalCenter; font.pixelSize: 72 }
        }
    }
}
