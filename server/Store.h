#pragma once
#include "Json.h"
#include <QSqlDatabase>
#include <QSqlError>
#include <QTimer>
#include <map>
#include <set>

namespace server {
class AnyTable;

// What outlasts the server, in one SQLite file. Everything that has changed while a message was handled, or something fell due, is
// written right after it, in one transaction, and before anybody hears of it: whoever kills the server finds the state before it or
// after it, and never less than a player has been told.
class Store : public QObject
{
public:
    explicit Store(const QString& file); // without a file nothing lasts
    ~Store() override;

    bool IsOpen() const { return mIsOpen; } // not while another server has the file
    bool IsElsewhere() const { return mIsElsewhere; } // another server has it
    void Write(); // never while a message is handled: that would store half of what it does

private:
    friend class AnyTable;
    QSqlError Open(const QString& file);

    QSqlDatabase mDatabase;
    bool mIsOpen = true, mIsElsewhere = false;
    std::set<AnyTable*> mChanged;
    QTimer mWriteSoon;
};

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
    virtual Json Value(const std::string& id) const = 0; // null when there is none
    bool Write();
    void EndWrite(bool isStored);

    Store& mStore;
    QString mName;
    std::set<std::string> mTouched;
    std::map<std::string, size_t> mWritten; // a hash of each text in the file
};

// Records by id, all in memory: T is Json or anything that nlohmann's library can turn into it.
// Whatever `Find` and `Add` hand out may be changed until the message's function returns; looking through a table changes nothing.
template <class T>
class Table : public AnyTable
{
public:
    Table(Store& store, const char* name) : AnyTable(store, name)
    {
        for (const auto& [id, value] : Read())
            mAll[id] = value.template get<T>();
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
