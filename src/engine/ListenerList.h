#pragma once
#include <QList>
#include <QPointer>

// Listeners in the order of their registration. A walk goes over a copy; one that has left or died meanwhile is skipped.
template <class Listener>
class ListenerList
{
public:
    void Add(Listener* listener) { mEntries.append({listener, dynamic_cast<QObject*>(listener), ++mLastTicket}); }

    void Remove(Listener* listener)
    {
        for (qsizetype i = 0; i < mEntries.size(); ++i) {
            if (mEntries[i].listener == listener && !mEntries[i].IsDead()) {       // a dead one may have stood at the same address
                mEntries.removeAt(i);
                return;
            }
        }
    }

    template <class Call>
    void ForEach(Call&& call)
    {
        mEntries.removeIf([](const Entry& entry) { return entry.IsDead(); });
        const QList<Entry> copy = mEntries;
        for (const Entry& entry : copy) {
            const bool isStillHere = std::any_of(mEntries.cbegin(), mEntries.cend(), [&](const Entry& other) { return other.ticket == entry.ticket; });
            if (isStillHere && !entry.IsDead())
                call(entry.listener);
        }
    }

private:
    struct Entry
    {
        Listener* listener;
        QPointer<QObject> guard;    // every listener of the game is a QObject; one in a test may be a plain class
        int ticket;
        bool isObject = !guard.isNull();

        bool IsDead() const { return isObject && guard.isNull(); }
    };

    QList<Entry> mEntries;
    int mLastTicket = 0;
};
