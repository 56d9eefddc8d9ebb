#pragma once
#include <QByteArray>
#include <QString>

// The content bundle of a kind, as the client's bundle cache keeps it.
QByteArray PackBundle(const QString& type, const QString& country);
