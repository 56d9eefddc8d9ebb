import Brainwisp

// The messages of a chat.
ScrollArea {
    property alias list: list
    readonly property real margin: Math.max(Theme.margin, (width - 1000) / 2)

    id: area

    RecyclerView {
        id: list
        spacing: 30
        marginTop: 40
        marginBottom: 10
        marginLeft: area.margin
        marginRight: area.margin
    }
}
