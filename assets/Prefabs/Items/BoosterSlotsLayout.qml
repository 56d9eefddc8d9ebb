import QtQuick
import Brainwisp
import "." as Items

// The boosters that the player can use: in large slots with names or, with `isFlat`, in low ones without.
BoosterSlotsLayout {
    property bool isFlat: false
    property bool hasTitle: true
    property real attackY
    readonly property real slotWidth: (width - 3 * 32) / 4

    id: slots
    width: 1000

    PlainText {
        visible: slots.hasTitle
        width: parent.width
        height: 76
        horizontalAlignment: Text.AlignHCenter
        font.pixelSize: Theme.title
        LocalizedText { type: "GAME_SCENE_BOOSTER_PANEL_BOOSTERS_TITLE" }
    }
    PlainText {
        visible: slots.hasTitle
        y: 76
        width: parent.width
        height: 54
        horizontalAlignment: Text.AlignHCenter
        font.pixelSize: Theme.body
        smallest: 32
        running: true
        color: Theme.ice
        LocalizedText { type: "GAME_SCENE_BOOSTER_PANEL_BOOSTERS_TIP" }
    }
    // These items keep the places of the slots: a slot leaves its place while the player chooses its target.
    Repeater {
        model: 8
        Item {
            x: (slots.slotWidth + 32) * (index % 4)
            y: 162 + (slots.isFlat ? 186 : 288) * Math.floor(index / 4)
            width: slots.slotWidth
            height: slots.isFlat ? 168 : 258

            Items.BoosterLayout {
                objectName: "mBoosterLayout"
                width: slots.slotWidth
                height: slots.isFlat ? 168 : 258
                hasName: !slots.isFlat
            }
        }
    }
    Items.AutoBoosterLayout {
        objectName: "mAutoBoosterLayout"
        y: slots.attackY
        width: slots.width
        height: slots.isFlat ? 92 : 196
    }
}
