#pragma once
#include <QFile>

// Puts the content in the place of what the file holds, in one move: neither a crash nor a full disk damages what was there.
// False when it could not be written.
bool SaveFile(const QString& path, const QByteArray& content, QFile::Permissions permissions = {});
