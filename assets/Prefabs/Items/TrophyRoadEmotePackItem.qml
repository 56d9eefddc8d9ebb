import QtQuick
import Brainwisp

TrophyRoadListItem {
    TrophyRoadStep {
        EmoteGrid {}
    }
}
