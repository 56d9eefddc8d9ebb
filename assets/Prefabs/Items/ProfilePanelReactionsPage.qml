import QtQuick
import Brainwisp
import "." as Items

ProfilePanelReactionsPage {
    component Title: PlainText {
        width: content.width
        height: 80
        font.pixelSize: 50
    }
    component Reactions: Grid {
        columns: 3
        spacing: 30
    }
    component Reaction: Items.ReactionItemLayout { width: (content.width - 60) / 3 }

    id: page

    ScrollArea {
        anchors.fill: parent
        contentHeight: content.y + content.height + 60

        Column {
            id: content
            x: (page.width - width) / 2
            y: 20
            width: Math.min(1000, page.width - 2 * Theme.margin)
            spacing: 30

            Column {
                objectName: "activeReactionsObj"
                spacing: 30

                Title { objectName: "txtActiveReactions" }
                Reactions { Prototype { objectName: "mActiveRef"; Reaction {} } }
            }
            Column {
                objectName: "mChangingObj"
                visible: false
                spacing: 30

                Title { LocalizedText { type: "PROFILE_POPUP_CHANGE" } }
                Tile {
                    width: content.width
                    height: 260
                    radius: 48

                    Icon { objectName: "imgChanging"; x: 40; y: 20; width: 220 }
                    TileButton {
                        objectName: "btnCancel"
                        x: parent.width - width - 40
                        y: (parent.height - height) / 2
                        width: 380
                        face: Theme.sky
                        LocalizedText { type: "CANCEL_BUTTON_TEXT" }
                    }
                }
            }
            Title {
                visible: others.height > 0
                LocalizedText { type: "PROFILE_POPUP_REACTIONS_PAGE_OTHER_REACTIONS_TITLE" }
            }
            Reactions { id: others; Prototype { objectName: "mOtherRef"; Reaction {} } }
        }
    }
}
