import Brainwisp

// The reward for a rank in the league: a tap tells what is in the box. The box is invisible if the rank has no reward.
IconButton {
    width: 104
    height: 104
    opacity: interactable ? 1 : 0
    face: Theme.violet
    radius: 32
    icon: "🎁"
    iconSize: width * 0.58
    tint: Theme.chalk
}
