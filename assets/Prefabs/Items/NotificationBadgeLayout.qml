import Brainwisp

NotificationBadgeLayout {
    fillsParent: true

    Badge { objectName: "imgBG"; label.objectName: "txtCount"; visible: false }
}
