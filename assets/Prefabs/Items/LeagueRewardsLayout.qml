import QtQuick
import Brainwisp

LeagueRewardsLayout {
    width: 640
    height: 190

    Icon { objectName: "mRewardLight"; x: 62; y: -2; width: 196; name: "VioletRays" }
    Icon { objectName: "imgReward"; x: 30; y: 18; width: 260; height: 156; name: "gift" }
    PlainText { objectName: "txtReward"; x: 320; y: 16; width: parent.width - x; height: 150; font.pixelSize: 116; smallest: 70 }
}
