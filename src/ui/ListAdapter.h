#pragma once
#include "core/PoolManager.h"
#include "ui/RecyclerView.h"

// Shows a list of records. Each record that comes into view gets a row from the pool. Derive a class that says which kind of row a
// record has (a new kind is a line in PoolObjectDataType.h) and fills the row:
//
//     class NotificationListAdapter : public ListAdapter<Notification>
//     {
//         using ListAdapter::ListAdapter;
//         PoolObjectType KindOf(const Notification&) const override { return PoolObjectType::NOTIFICATION_ITEM; }
//         void Fill(const View& row, const Notification& item) override { Widget<NotificationItemLayout>(row)->SetData(item); }
//     };
//
// A screen declares the list like its views and calls SetData. The screen's template says where the list is and how it looks:
//
//     NotificationListAdapter mNotifications{this, "rtNotifications"};
//
//     ScrollArea { anchors.fill: parent; RecyclerView { objectName: "rtNotifications"; spacing: 20; marginTop: 40 } }
//
// The height of a row is that of its own template. A chat has several kinds of rows, and adds older messages by InsertRange(0, …).
template <class Item>
class ListAdapter : private IRecyclerViewEvent
{
public:
    ListAdapter(ViewOwner* owner, const char* list) : mList(owner, list) {}

    void SetData(const QList<Item>& items)                  // replaces all records and scrolls to the start
    {
        List()->ClearItems();
        mItems = items;
        List()->CreateItems();
    }
    void AddItem(const Item& item)                          // scrolls to the new item if the end was in view
    {
        mItems.append(item);
        List()->AddItem();
    }
    void InsertRange(int index, const QList<Item>& items)   // what the player sees stays where it is
    {
        mItems = mItems.first(index) + items + mItems.sliced(index);
        List()->Insert(index, int(items.size()));
    }
    void UpdateItems(const QList<Item>& items)              // replaces all records without scrolling; only for lists with one kind of row
    {
        mItems = items;
        List()->UpdateItems();
    }
    void ClearItems() { SetData({}); }
    const QList<Item>& GetItems() const { return mItems; }
    RecyclerView* List()                                    // the list itself, for example to scroll it
    {
        mList->AddListener(this);
        return mList.Get();
    }

protected:
    virtual PoolObjectType KindOf(const Item& item) const = 0;
    virtual void Fill(const View& row, const Item& item) = 0;
    virtual void Leave(const View& /*row*/) {}              // called when the row stops showing its record

private:
    int ItemCount() override { return int(mItems.size()); }
    void OnBindItem(const View& row, int index) override { Fill(row, mItems[index]); }
    View OnCreateView(const View& parent, int index) override
    {
        const PoolObjectType kind = KindOf(mItems[index]);
        const View row = PoolManager::Instance()->PullFromPool(kind, parent);
        mKinds[row.Item()] = kind;
        return row;
    }
    View OnBindItem(const View& row, int index, int hideIndex) override
    {
        View next = row;
        if (mKinds[row.Item()] != KindOf(mItems[index])) {
            next = OnCreateView(row.Parent(), index);
            OnDestroyed(row, hideIndex);
        } else {
            Leave(row);
        }
        OnBindItem(next, index);
        return next;
    }
    void OnDestroyed(const View& row, int) override
    {
        Leave(row);
        PoolManager::Instance()->PushToPool(row, mKinds.take(row.Item()));
    }

    Widget<RecyclerView> mList;
    QList<Item> mItems;
    QHash<QQuickItem*, PoolObjectType> mKinds;              // the kind of each row in use
};
