import QtQuick
import Brainwisp

FlowerBooster {
    component Flower: Icon {
        property string tag: "FlowerBooster"

        visible: false
        MultiPointTouchArea { anchors.fill: parent }      // takes the touches on this flower, so that they don't reach the answer below
    }

    id: booster
    fillsParent: true
    z: 3

    Repeater {
        model: 3
        Item {
            id: row
            readonly property real side: index % 2 ? -1 : 1         // -1: the flowers of the middle row are mirrored
            objectName: "mRow"
            y: 210 * index
            width: booster.width
            height: 176

            Repeater {
                model: [
                    { name: "🌺", x: -390, y: -6, width: 190, turn: -14 },
                    { name: "🌸", x: -196, y: 24, width: 146, turn: 30 },
                    { name: "🌼", x: 4, y: -14, width: 160, turn: 10 },
                    { name: "🌸", x: 188, y: 22, width: 160, turn: -20 },
                    { name: "🌺", x: 382, y: 2, width: 190, turn: 22 }
                ]
                Flower {
                    objectName: "flower"
                    x: (row.width - width) / 2 + row.side * modelData.x
                    y: (row.height - height) / 2 + modelData.y
                    width: modelData.width
                    rotation: modelData.turn
                    name: modelData.name
                }
            }
            Repeater {
                model: [
                    { name: "🌼", x: -292, y: -26, width: 150, turn: -8 },
                    { name: "🌺", x: -98, y: -30, width: 170, turn: 26 },
                    { name: "🌸", x: 98, y: 30, width: 150, turn: -34 },
                    { name: "🌼", x: 288, y: -24, width: 150, turn: 16 },
                    { name: "🌸", x: 462, y: 40, width: 130, turn: 12 }
                ]
                Flower {
                    objectName: "doubleFlower"
                    x: (row.width - width) / 2 + row.side * modelData.x
                    y: (row.height - height) / 2 + modelData.y
                    width: modelData.width
                    rotation: modelData.turn
                    name: modelData.name
                }
            }
        }
    }
}
