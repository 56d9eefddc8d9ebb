#include "BundlePacker.h"
#include <QCborMap>

QByteArray PackBundle(const QString& type, const QString& country)
{
    return QCborMap{{"type", type}, {"country", country}}.toCborValue().toCbor();
}
