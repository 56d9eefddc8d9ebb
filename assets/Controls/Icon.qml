import Brainwisp

// An icon or an emoji by its name, sharp at every size. Icons that are drawn in white take the colour of `tint`.
Picture {
    property alias name: icon.source

    id: icon
    width: 56
    height: width
    keepAspect: true
}
