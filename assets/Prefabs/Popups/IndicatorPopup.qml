import QtQuick
import Brainwisp

IndicatorLayout {
    id: indicator
    fillsParent: true

    IgnoreSafeArea {
        width: indicator.width
        height: indicator.height
        Rectangle { objectName: "imgPopupBackground"; anchors.fill: parent; color: "transparent" }
    }
    Icon { objectName: "rtIndicator"; x: (parent.width - width) / 2; y: (parent.height - height) / 2; width: 160; name: "turner"; tint: Theme.you }
}
