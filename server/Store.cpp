#include "Store.h"
#include <QFile>
#include <QRandomGenerator>
#include <QSqlQuery>
#include <QThread>
#include <QUuid>

namespace server {
namespace {
constexpr const char *IN_USE = "5", *CORRUPT = "11", *NO_DATABASE = "26"; // SQLite's error codes

// A full disk, or a file that can't be opened now, doesn't count as damage.
bool IsDamage(const QSqlError& error)
{
    const QString code = QString::number(error.nativeErrorCode().toInt() & 0xff); // the lowest byte is the kind of error, the others its details
    return code == CORRUPT || code == NO_DATABASE;
}
}

Store::Store(const QString& file)
{
    mWriteSoon.setSingleShot(true);
    connect(&mWriteSoon, &QTimer::timeout, this, &Store::Write);
    if (file.isEmpty())
        return;

    mDatabase = QSqlDatabase::addDatabase("QSQLITE", QUuid::createUuid().toString());
    QSqlError error = Open(file);
    // Two servers that start at the same moment can each keep the other from the file: then they try again at different moments.
    for (int tries = 0; error.nativeErrorCode() == IN_USE && tries < 5; ++tries) {
        mDatabase.close();
        QThread::msleep(QRandomGenerator::global()->bounded(50));
        error = Open(file);
    }
    if (IsDamage(error)) {
        mDatabase.close();
        // SQLite also reports damage when the disk fails to read a page of a sound file.
        if (QFile town(file); !town.open(QFile::ReadOnly) || town.readAll().size() != town.size())
            error = {{}, "the disk fails to read it", QSqlError::ConnectionError};
    }
    if (IsDamage(error)) {
        qWarning("%s: %s; it is kept as %s.damaged", qPrintable(file), qPrintable(error.text()), qPrintable(file));
        for (const char* part : {"", "-wal"}) {
            QFile::remove(file + ".damaged" + part);
            QFile::rename(file + part, file + ".damaged" + part);
        }
        error = Open(file);
    }
    mIsOpen = !error.isValid();
    mIsElsewhere = error.nativeErrorCode() == IN_USE;
    if (mIsElsewhere)
        mDatabase.close(); // even a failed try keeps a lock, which would stop the other server
    if (!mIsOpen && !mIsElsewhere)
        qWarning("%s: %s", qPrintable(file), qPrintable(error.text()));
}

Store::~Store()
{
    const QString name = mDatabase.connectionName();
    mDatabase = {};
    QSqlDatabase::removeDatabase(name);
}

QSqlError Store::Open(const QString& file)
{
    // Only the user may read the file: it holds the tokens that sign players in.
    if (QFile own(file); !own.exists() && own.open(QIODevice::WriteOnly))
        own.setPermissions(QFile::ReadOwner | QFile::WriteOwner);

    mDatabase.setDatabaseName(file);
    mDatabase.setConnectOptions("QSQLITE_BUSY_TIMEOUT=0");
    if (!mDatabase.open())
        return mDatabase.lastError();
    QSqlQuery query(mDatabase);
    for (const char* command : {"PRAGMA locking_mode = EXCLUSIVE", "PRAGMA journal_mode = WAL", "PRAGMA synchronous = NORMAL",
                                "CREATE TABLE IF NOT EXISTS records (area TEXT, id TEXT, value TEXT, PRIMARY KEY (area, id)) WITHOUT ROWID"})
        if (!query.exec(command))
            return query.lastError();
    // SQLite also opens a file of which only some pages are damaged: this check finds them, and keys that are out of order. The quick one
    // leaves out the order, so if that finds nothing, sorting mends the file.
    if (!Check("PRAGMA integrity_check(1)").isValid())
        return {};
    const QSqlError error = Check("PRAGMA quick_check(1)");
    return error.isValid() ? error : SortRecords();
}

QSqlError Store::Check(const char* command)
{
    QSqlQuery query(mDatabase);
    if (!query.exec(command) || !query.next())
        return query.lastError();
    const QString found = query.value(0).toString();
    return found == "ok" ? QSqlError() : QSqlError({}, found, QSqlError::ConnectionError, CORRUPT);
}

// SQLite looks records up by the order of their keys. One key with a changed letter would hide those beside it.
QSqlError Store::SortRecords()
{
    QSqlQuery query(mDatabase);
    for (const char* command : {"BEGIN", "CREATE TEMP TABLE found AS SELECT * FROM records", "DELETE FROM records",
                                "INSERT OR REPLACE INTO records SELECT * FROM found", "DROP TABLE found", "COMMIT"}) {
        if (query.exec(command))
            continue;
        const QSqlError error = query.lastError();
        mDatabase.rollback();
        return error;
    }
    return {};
}

void Store::Write()
{
    if (mChanged.empty())
        return;
    bool isStored = mDatabase.transaction();
    for (AnyTable* table : mChanged)
        isStored = isStored && table->Write();
    isStored = isStored && mDatabase.commit();
    for (AnyTable* table : mChanged)
        table->EndWrite(isStored);
    if (isStored)
        return mChanged.clear();
    qWarning("What has changed is not stored yet: %s", qPrintable(mDatabase.lastError().text()));
    mDatabase.rollback();
    mWriteSoon.start(1000);
}

std::map<std::string, Json> AnyTable::Read()
{
    std::map<std::string, Json> values;
    if (!mStore.mDatabase.isOpen())
        return values;
    QSqlQuery query(mStore.mDatabase);
    query.setForwardOnly(true);
    query.prepare("SELECT id, value FROM records WHERE area = ?");
    query.addBindValue(mName);
    query.exec();
    while (query.next()) {
        const std::string id = query.value(0).toString().toStdString(), text = query.value(1).toString().toStdString();
        if (Json value = Json::parse(text, nullptr, false); !value.is_discarded())
            values[id] = std::move(value);
        else
            qWarning("%s %s: damaged, and left out", qPrintable(mName), id.c_str());
        mWritten[id] = std::hash<std::string>()(text);
    }
    return values;
}

void AnyTable::MayChange(const std::string& id)
{
    if (!mStore.mDatabase.isOpen())
        return;
    mTouched.insert(id);
    mStore.mChanged.insert(this);
    if (!mStore.mWriteSoon.isActive())
        mStore.mWriteSoon.start(0);
}

bool AnyTable::Write()
{
    QSqlQuery put(mStore.mDatabase), remove(mStore.mDatabase);
    put.prepare("INSERT OR REPLACE INTO records (area, id, value) VALUES (?, ?, ?)");
    remove.prepare("DELETE FROM records WHERE area = ? AND id = ?");
    for (const std::string& id : mTouched) {
        const Json value = Value(id);
        if (value.is_null()) {
            remove.bindValue(0, mName);
            remove.bindValue(1, QString::fromStdString(id));
            if (!remove.exec())
                return false;
            mWritten.erase(id);
            continue;
        }
        const std::string text = value.dump(-1, ' ', false, Json::error_handler_t::replace);
        const size_t hash = std::hash<std::string>()(text);
        if (std::exchange(mWritten[id], hash) == hash)
            continue;
        put.bindValue(0, mName);
        put.bindValue(1, QString::fromStdString(id));
        put.bindValue(2, QString::fromStdString(text));
        if (!put.exec())
            return false;       // a full disk ends the transaction: the next command would be stored without the others
    }
    return true;
}

void AnyTable::EndWrite(bool isStored)
{
    if (isStored)
        return mTouched.clear();
    for (const std::string& id : mTouched)
        mWritten.erase(id);
}
}
