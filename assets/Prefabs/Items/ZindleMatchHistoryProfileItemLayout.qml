import QtQuick
import Brainwisp
import "." as Items

ZindleMatchHistoryProfileItemLayout {
    width: 270
    height: 252

    Items.MatchHistoryPlayer {}
}
