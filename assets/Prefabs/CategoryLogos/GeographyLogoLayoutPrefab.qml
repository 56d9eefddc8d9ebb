import QtQuick
import Brainwisp

GeographyLogoLayout {
    width: 480
    height: 480

    Medal { category: 2 }
    Item {
        objectName: "imgWorld"
        x: 30
        y: 16
        width: 420
        height: 440
        scale: 0.88

        Rectangle { x: 52; y: 30; width: 316; height: 316; radius: 158; color: Theme.sky }
        Item {
            objectName: "MapMask"
            x: 50
            y: 28
            width: 320
            height: 320
            clip: true
            Picture { objectName: "imgMap"; x: -120; source: "Logos/Map" }
        }
        // Clipping leaves a square; this hides its corners in the colour of the plate.
        Picture { x: 50; y: 28; source: "Logos/GlobeHole"; tint: Theme.categories[2] }
        Picture { source: "Logos/GlobeStand" }
    }
}
