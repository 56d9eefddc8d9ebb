#pragma once
#include <QImage>

// Reads a photo that comes from outside, scaled down to `longestSide` if it is larger. Returns null for a picture of more than
// `mostPixels`, since some formats need memory for all their pixels and a small file can claim billions, and for any other file.
QImage ReadPicture(const QByteArray& file, int longestSide, qint64 mostPixels);

// Returns a PNG file without its texts and other extras: they can be packed so tightly that a few megabytes fill the memory. Returns
// any other file unchanged.
QByteArray ToPlainPicture(const QByteArray& file);
