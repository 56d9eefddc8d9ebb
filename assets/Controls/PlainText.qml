import QtQuick

// Every text of the game. It ignores HTML tags, since names, chat messages and questions come from other people.
// Without a wrapMode it is one line, which ends in dots if it is too long. With `smallest`, the text first shrinks to that size.
Text {
    property int smallest: 0
    property bool running: false        // a lighter font, for messages, rules and descriptions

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
