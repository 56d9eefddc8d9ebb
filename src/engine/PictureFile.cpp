#include "engine/PictureFile.h"
#include <QBuffer>
#include <QImageReader>
#include <QtEndian>

// Accepts no drawings such as SVG, which could name files of this device.
QImage ReadPicture(const QByteArray& file, int longestSide, qint64 mostPixels)
{
    QByteArray plain = ToPlainPicture(file);
    QBuffer buffer(&plain);
    QImageReader reader(&buffer);
    reader.setDecideFormatFromContent(true);
    reader.setAutoTransform(true);
    if (!QByteArrayList{"png", "jpeg", "jpg", "webp", "gif"}.contains(reader.format()))
        return {};
    const QSize size = reader.size();
    if (qint64(size.width()) * size.height() > mostPixels)
        return {};
    if (qMax(size.width(), size.height()) > longestSide)
        reader.setScaledSize(size.scaled(longestSide, longestSide, Qt::KeepAspectRatio).expandedTo({1, 1}));
    return reader.read();
}

QByteArray ToPlainPicture(const QByteArray& file)
{
    constexpr int SIGNATURE = 8, FRAME = 12;    // FRAME: bytes of a part beside its data, which are its length, its name and a checksum
    if (!file.startsWith("\x89PNG"))
        return file;
    QByteArray plain = file.left(SIGNATURE);
    for (qint64 part = SIGNATURE, length; part + FRAME <= file.size(); part += length) {
        length = FRAME + qint64(qFromBigEndian<quint32>(file.constData() + part));
        const QByteArray name = file.mid(part + 4, 4);
        if (name == "tRNS" || (name[0] >= 'A' && name[0] <= 'Z'))       // a capital: a part that every reader needs
            plain += file.mid(part, length);
    }
    return plain;
}
