#include "engine/SaveFile.h"
#include <QSaveFile>

bool SaveFile(const QString& path, const QByteArray& content, QFile::Permissions permissions)
{
    QSaveFile file(path);
    return file.open(QIODevice::WriteOnly) && (!permissions || file.setPermissions(permissions)) && file.write(content) == content.size()
        && file.flush()         // `commit` alone doesn't notice a full disk, and replaces the old file by an empty one
        && file.commit();
}
