import QtQuick
import Brainwisp

BombBooster {
    id: booster
    fillsParent: true
    z: 4
    // Explosion2 is shown for four frames, in which code enlarges it. The last picture, the smoke, stays longer.
    explosionSprites: ["Obstacles/Explosion0", "Obstacles/Explosion1", "Obstacles/Explosion2", "Obstacles/Explosion2",
        "Obstacles/Explosion2", "Obstacles/Explosion2", "Obstacles/Explosion3"]

    Repeater {
        model: 3
        Item {
            objectName: "mRow"
            y: 210 * index
            width: booster.width
            height: 176

            Item {
                objectName: "mBombObject"
                y: -10
                width: 196
                height: 196

                Icon { width: 196; name: "💣"; rotation: -24 }
                Picture {
                    objectName: "mSparkObject"
                    x: 104
                    y: -22
                    width: 92
                    height: 92
                    source: "Obstacles/Spark"
                }
                MultiPointTouchArea {
                    anchors.fill: parent
                    containmentMask: QtObject { function contains(point: point) : bool { return Math.hypot(point.x - 98, point.y - 98) < 98 } }
                }
            }
        }
    }
    Picture {
        objectName: "imgExplosion"
        visible: false
        width: 600
        height: 600

        Picture {
            objectName: "imgLight"
            opacity: 0
            z: -1
            anchors.centerIn: parent
            width: 840
            height: 840
            source: "Obstacles/Light"
        }
    }
}
