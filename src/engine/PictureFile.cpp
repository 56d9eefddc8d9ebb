#include "engine/PictureFile.h"
#include <QImageReader>

// Only plain pictures: a drawing could name files of this device.
QImage ReadPicture(QIODevice& file, int longestSide)
{
    QImageReader reader(&file);
    reader.setDecideFormatFromContent(true);
    reader.setAutoTransform(true);
    if (!QByteArrayList{"png", "jpeg", "jpg", "webp", "gif"}.contains(reader.format()))
        return {};
    const QSize size = reader.size();
    if (qMax(size.width(), size.height()) > longestSide)
        reader.setScaledSize(size.scaled(longestSide, longestSide, Qt::KeepAspectRatio).expandedTo({1, 1}));
    return reader.read();
}
