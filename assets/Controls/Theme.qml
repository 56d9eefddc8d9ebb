pragma Singleton
import QtQuick
import Brainwisp

// The colours and sizes of the game. Its functions give the colour that goes with another one: on(surface) for a label on a surface,
// under(label) for the plate under a label, rim(face) and textOn(face) for the lower edge and the text of a tile.
ColorRules {
    readonly property color night: "#000F35"        // bars, grooves, plates under coloured labels
    readonly property color table: "#07226B"        // the page
    readonly property color track: "#0A2A7C"        // the winding pattern on the page
    readonly property color zindleTable: "#34107E"
    readonly property color zindleTrack: "#3E1890"
    readonly property color felt: "#0F3494"         // rows, panels, cards, popups with rewards or offers
    readonly property color seam: "#2E62CF"         // lines, inlays and outlines on dark
    readonly property color blue: "#0836E0"         // idle answers, icon buttons, quiet buttons
    readonly property color sky: "#4CB7FC"          // second button, current tab, focus
    readonly property color you: "#FFE32A"          // main button, the player's row, progress
    readonly property color right: "#9DFF2A"        // right answer, accept, boosters that help
    readonly property color violet: "#702AFF"       // duels, rivals, gems, rewards
    readonly property color wrong: "#CA2050"        // wrong answer, danger, count badges
    readonly property color red: "#E94573"          // losses and shortages, only as text on `night`
    readonly property color paper: "#FFF8E6"        // question card, fields, all other popups
    readonly property color sunk: "#F3E6C8"         // quiet buttons on paper
    readonly property color paperRim: "#D9C08F"
    readonly property color dim: "#C7000000"        // behind every popup

    readonly property color ink: "#001F57"          // text on paper and on yellow, green, sky
    readonly property color inkSoft: "#3F5C90"      // second line and hints on paper
    readonly property color chalk: "#FFFFFF"        // text on dark
    readonly property color ice: "#ADE3FF"          // second line on dark

    readonly property color trophy: "#FF9F43"
    readonly property color coin: "#FFD23F"
    readonly property color gem: "#F0529C"
    readonly property color ticket: "#C7A6FF"
    readonly property color energy: "#9BE34F"

    // Only for the tutorial's pictures and the unshown logos, by category id.
    // Questions, boards, rooms and profiles have the category colours of server/data/bundles/category_icons.json.
    readonly property var categories: ["#808080", "#0296EC", "#6F3DFF", "#F3972B", "#74E02C", "#C6C400", "#FF4A75", "#C63DFF", "#8FA3C4", "#27ECCE", "#33D680", "#8FA3C4", "#8FA3C4", "#74E02C"]

    readonly property int hero: 88
    readonly property int title: 60
    readonly property int head: 52
    readonly property int label: 44
    readonly property int body: 42
    readonly property int small: 36
    readonly property int count: 32                 // the smallest text: only in badges, time plates and times of messages

    // The sizes S, M, L and Play of TileButton
    readonly property var buttons: [
        { height: 92, radius: 28, lip: 8, text: 36, icon: 44, gap: 12, padding: 28 },
        { height: 132, radius: 36, lip: 10, text: 44, icon: 56, gap: 18, padding: 44 },
        { height: 176, radius: 48, lip: 14, text: 68, icon: 76, gap: 24, padding: 60 },
        { height: 216, radius: 60, lip: 18, text: 68, icon: 76, gap: 24, padding: 60 }
    ]

    readonly property int margin: 40                // at the sides of a page

    // Rounds a computed width for a disc to an even number: without a graphics card, a disc of odd width is drawn with a line through it.
    function disc(size) { return 2 * Math.round(size / 2) }
}
