import QtQuick
import Brainwisp

// The large header of a panel, which becomes lower as `page` is scrolled. The content of `page` begins below the header and slides
// under it.
PageHeader {
    property ScrollArea page

    id: header
    height: Math.max(closedHeight, openHeight - page.contentY - page.topMargin)

    // A line between the closed header and the content that has slid under it
    Rectangle {
        y: header.height
        width: header.width
        height: 4
        color: Theme.felt
        opacity: 1 - header.opened
    }
}
