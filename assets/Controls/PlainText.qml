import QtQuick

// Every text of the game. Names, chat lines and questions come from other people, so tags in them are never read.
// One line that ends in dots unless wrapMode says otherwise; with a smallest size it shrinks to that first.
Text {
    property int smallest: 0
    property bool running: false        // messages, rules, descriptions: the lighter cut

    textFormat: Text.PlainText
    font.family: running ? "Quicksand Medium" : "Quicksand"
    font.bold: !running
    font.pixelSize: 44
    fontSizeMode: smallest > 0 ? Text.Fit : Text.FixedSize
    minimumPixelSize: smallest
    color: "white"
    elide: Text.ElideRight
    verticalAlignment: Text.AlignVCenter
}
