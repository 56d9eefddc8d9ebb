#pragma once
#include <QFile>

// Replaces the file's content in one step: after a crash, or with a full disk, the old content is still there. Returns false when the
// new content couldn't be written.
bool SaveFile(const QString& path, const QByteArray& content, QFile::Permissions permissions = {});
