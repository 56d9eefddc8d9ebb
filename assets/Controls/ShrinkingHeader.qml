import QtQuick
import Brainwisp

// The large header of an inner page, which gives its room to the page as that is scrolled. The page's content lies under it
// and begins below it.
PageHeader {
    property ScrollArea page

    id: header
    height: Math.max(closedHeight, openHeight - page.contentY - page.topMargin)

    // Parts the closed header from what has slid under it
    Rectangle {
        y: header.height
        width: header.width
        height: 4
        color: Theme.felt
        opacity: 1 - header.opened
    }
}
