import QtQuick
import Brainwisp

RewardCardLayout {
    width: card.width
    height: card.height

    RewardCard { id: card; width: 300 }
}
