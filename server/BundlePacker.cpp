#include "BundlePacker.h"
#include "ContentPicture.h"
#include <QCborMap>

// The sources stand in the folder bundles: TYPE.json holds the entries, TYPE.tr.json where the Turkish ones differ. A text there is a
// picture: the name of a file in svg/, then its arguments. Everything else goes into the bundle as it stands.
QByteArray PackBundle(const QString& type, const QJsonObject& entries, const QString& dataFolder)
{
    QCborMap bundle;
    for (auto entry = entries.begin(); entry != entries.end(); ++entry) {
        if (!entry->isString()) {
            bundle[entry.key()] = QCborValue::fromJsonValue(*entry);
            continue;
        }
        const QStringList words = entry->toString().split(' ');
        const QByteArray picture = DrawPicture(dataFolder + "/bundles/svg/" + words[0] + ".svg", words.mid(1));
        if (picture.isEmpty()) {
            qWarning("Bundle %s: %s cannot be drawn", qPrintable(type), qPrintable(entry.key()));
            return {};
        }
        bundle[entry.key()] = picture;
    }
    const QByteArray packed = bundle.toCborValue().toCbor();
    if (packed.size() <= BundleLimit::BYTES && bundle.size() <= BundleLimit::ENTRIES)
        return packed;
    qWarning("Bundle %s is too large: %lld bytes, %lld entries", qPrintable(type), packed.size(), bundle.size());
    return {};
}
