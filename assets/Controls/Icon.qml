import Brainwisp

// An icon or an emoji by its name, sharp at every size. Glyphs are white and take the tint.
Picture {
    property alias name: icon.source

    id: icon
    width: 56
    height: width
    keepAspect: true
}
