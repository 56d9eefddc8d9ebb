import QtQuick
import Brainwisp
import "../Items" as Items

EventReminderPopup {
    fillsParent: true

    PopupFrame {
        gives: true
        boxWidth: 720
        boxHeight: 1180

        Item {
            objectName: "eventHolder"
            x: 50
            y: 30
            width: 620
            height: 940

            Items.QodEventItem { objectName: "eventItem"; width: parent.width; height: parent.height; ground.visible: false }
        }
        TileButton {
            objectName: "btnEvents"
            x: 137
            y: 984
            width: parent.width - 2 * x
            face: Theme.sky
            icon: "events"
            LocalizedText { type: "MAIN_PAGE_NAVIGATION_EVENTS_BUTTON" }
        }
    }
}
