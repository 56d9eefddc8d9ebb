#pragma once
#include <QList>
#include <QPointer>

// Listeners in the order in which they were added. They may also be added, removed or deleted during ForEach, which then skips them.
template <class Listener>
class ListenerList
{
public:
    void Add(Listener* listener) { mEntries.append({listener, dynamic_cast<QObject*>(listener), ++mLastTicket}); }

    void Remove(Listener* listener)
    {
        for (qsizetype i = 0; i < mEntries.size(); ++i) {
            if (mEntries[i].listener == listener && !mEntries[i].IsDead()) {       // a deleted listener may have had the same address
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
        QPointer<QObject> guard;    // null if the listener is no QObject, as in some tests
        int ticket;
        bool isObject = !guard.isNull();

        bool IsDead() const { return isObject && guard.isNull(); }
    };

    QList<Entry> mEntries;
    int mLastTicket = 0;
};
