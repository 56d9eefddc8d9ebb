import QtQuick
import Brainwisp

// A slice of the wheel. This item is as large as the whole wheel, so that it turns about the wheel's middle.
WheelSlice {
    width: 840
    height: 840

    Icon { id: face; objectName: "imgSlice"; x: 270; y: 54; width: 300; height: 366; name: "Wheel/Slice" }
    Icon { objectName: "imgReward"; x: 368; y: 74; width: 104 }
    PlainText {
        objectName: "txtRewardAmount"
        x: 340
        y: 178
        width: 160
        height: 64
        horizontalAlignment: Text.AlignHCenter
        font.pixelSize: 56
        smallest: 34
        color: Theme.on(face.tint)
    }
}
