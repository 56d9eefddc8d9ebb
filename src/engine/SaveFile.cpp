#include "engine/SaveFile.h"
#include <QSaveFile>

bool SaveFile(const QString& path, const QByteArray& content, QFile::Permissions permissions)
{
    QSaveFile file(path);
    return file.open(QIODevice::WriteOnly) && (!permissions || file.setPermissions(permissions)) && file.write(content) == content.size()
        && file.flush()         // `commit` alone overlooks a disk that is full, and puts an empty file in the place
        && file.commit();
}
