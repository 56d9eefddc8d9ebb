import Brainwisp

// The reward of a place in the league: a tap tells what is in it. Without a reward its place stays empty.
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
