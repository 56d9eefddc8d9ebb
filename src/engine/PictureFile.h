#pragma once
#include <QImage>

class QIODevice;

// A photo that comes from outside. One that is larger is made smaller while it is read, so that no file fills the memory.
// Null for what is no such picture.
QImage ReadPicture(QIODevice& file, int longestSide);
