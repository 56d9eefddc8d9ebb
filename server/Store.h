#pragma once
#include "Json.h"
#include <QSqlDatabase>
#include <QSqlError>
#include <QTimer>
#include <algorithm>
#include <map>
#include <set>
#include <stdexcept>

namespace server {
class AnyTable;

// Keeps in one SQLite file what has to outlast the server. All that a message or a deadline changes is written right after it, in one
// transaction, and before any answer is sent. So a server that is killed never loses what a player has been told, and never keeps
// half of a change.
class Store : public QObject
{
public:
    explicit Store(const QString& file); // empty: nothing outlasts the server
    ~Store() override;

    bool IsOpen() const { return mIsOpen; } // false: the file can't be used, perhaps because another server has it
    bool IsElsewhere() const { return mIsElsewhere; } // another server has the file
    void Write(); // not to be called while a message is handled: that would store half of its changes

private:
    friend class AnyTable;
    QSqlError Open(const QString& file);
    QSqlError Check(const char* command);
    QSqlError SortRecords();

    QSqlDatabase mDatabase;
    bool mIsOpen = true, mIsElsewhere = false;
    std::set<AnyTable*> mChanged;
    QTimer mWriteSoon;
};

// For a record to which another one refers. It may be missing if the town's file was damaged: then one request fails, and not the server.
template <class T>
T& Known(T* record)
{
    return record ? *record : throw std::out_of_range("a record is missing");
}

class AnyTable
{
public:
    AnyTable(Store& store, const char* name) : mStore(store), mName(name) {}
    virtual ~AnyTable() { mStore.mChanged.erase(this); }

protected:
    std::map<std::string, Json> Read();
    void MayChange(const std::string& id);
    void WriteNow() { mStore.Write(); }

private:
    friend class Store;
    virtual Json Value(const std::string& id) const = 0; // null: there is no such record
    bool Write();
    void EndWrite(bool isStored);

    Store& mStore;
    QString mName;
    std::set<std::string> mTouched;
    std::map<std::string, size_t> mWritten; // by id: the hash of the record's text in the file
};

// Records by id, all in memory and in the store's file. T is Json, or a type that nlohmann's library can convert to it.
// What `Find` and `Add` return may be changed until the function that handles the message returns; what `All` returns is only read.
template <class T>
class Table : public AnyTable
{
public:
    // A record without one of the `keys`, or with another number as its "id", was damaged in the file, and is left out.
    Table(Store& store, const char* name, std::initializer_list<const char*> keys = {}) : AnyTable(store, name)
    {
        for (const auto& [id, value] : Read()) {
            const auto isSound = [&](const std::string& key) { return value.contains(key) && (key != "id" || value[key].dump() == id); };
            if (std::all_of(keys.begin(), keys.end(), isSound))
                mAll[id] = value.template get<T>();
        }
    }
    ~Table() override { WriteNow(); }

    T* Find(const std::string& id)
    {
        const auto found = mAll.find(id);
        if (found == mAll.end())
            return nullptr;
        MayChange(id);
        return &found->second;
    }
    T& Add(const std::string& id, T value)
    {
        MayChange(id);
        return mAll[id] = std::move(value);
    }
    void Remove(const std::string& id)
    {
        MayChange(id);
        mAll.erase(id);
    }

    const std::map<std::string, T>& All() const { return mAll; }

private:
    Json Value(const std::string& id) const override
    {
        const auto found = mAll.find(id);
        return found != mAll.end() ? Json(found->second) : Json();
    }

    std::map<std::string, T> mAll;
};
}
