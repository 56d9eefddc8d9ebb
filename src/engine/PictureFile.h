#pragma once
#include <QImage>

// A photo that comes from outside. One that is larger is made smaller while it is read; some kinds take memory for all their pixels
// even so, and a small file can name billions. Null for one of too many, and for what is no such picture.
QImage ReadPicture(const QByteArray& file, int longestSide, qint64 mostPixels);

// A PNG without what it says beside its picture, which can be packed so well that a few megabytes fill the memory. Any other file as
// it is.
QByteArray ToPlainPicture(const QByteArray& file);
