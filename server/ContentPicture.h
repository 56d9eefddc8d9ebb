#pragma once
#include <QByteArray>
#include <QStringList>

// Draws a picture of the game's content as PNG, as large as its SVG file says. Beyond plain SVG the file can hold
//   {1}, {2} …       the arguments,
//   {emoji 🦊}        an emoji for an <image>, 136 × 128 pixels,
//   {sticker 🦊}      the same with a white edge, 160 × 152 pixels,
//   {table 7 2}      the lines of the table pattern for a <path>, as many squares of 150 wide and high.
QByteArray DrawPicture(const QString& svgFile, const QStringList& arguments = {});
