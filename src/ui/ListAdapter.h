#pragma once
#include "core/PoolManager.h"
#include "ui/RecyclerView.h"

// The records of a list on the screen. Each one that comes into view gets a row from the pool. A list is a class that says
// which kind of row a record has (a new kind is a line in PoolObjectDataType.h) and writes the record there:
//
//     class NotificationListAdapter : public ListAdapter<Notification>
//     {
//         using ListAdapter::ListAdapter;
//         PoolObjectType KindOf(const Notification&) const override { return PoolObjectType::NOTIFICATION_ITEM; }
//         void Fill(const View& row, const Notification& item) override { Widget<NotificationItemLayout>(row)->SetData(item); }
//     };
//
// A screen declares it as it declares its views, and calls SetData. How the list looks stands in the template:
//
//     NotificationListAdapter mNotifications{this, "rtNotifications"};
//
//     ScrollArea { anchors.fill: parent; RecyclerView { objectName: "rtNotifications"; spacing: 20; marginTop: 40 } }
//
// Rows tell their own heights. In a chat KindOf tells the kinds of rows apart, and InsertRange(0, …) brings an older page.
template <class Item>
class ListAdapter : private IRecyclerViewEvent
{
public:
    ListAdapter(ViewOwner* owner, const char* list) : mList(owner, list) {}

    void SetData(const QList<Item>& items)                  // all anew, from the start
    {
        List()->ClearItems();
        mItems = items;
        List()->CreateItems();
    }
    void AddItem(const Item& item)                          // followed when the end is in view
    {
        mItems.append(item);
        List()->AddItem();
    }
    void InsertRange(int index, const QList<Item>& items)   // what the player sees stays where it is
    {
        mItems = mItems.first(index) + items + mItems.sliced(index);
        List()->Insert(index, int(items.size()));
    }
    void UpdateItems(const QList<Item>& items)              // more or fewer, all of one kind; where the player has scrolled to
    {
        mItems = items;
        List()->UpdateItems();
    }
    void ClearItems() { SetData({}); }
    const QList<Item>& GetItems() const { return mItems; }
    RecyclerView* List()                                    // to scroll it
    {
        mList->AddListener(this);
        return mList.Get();
    }

protected:
    virtual PoolObjectType KindOf(const Item& item) const = 0;
    virtual void Fill(const View& row, const Item& item) = 0;
    virtual void Leave(const View& /*row*/) {}              // it stops showing its record: another one comes, or none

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
    QHash<QQuickItem*, PoolObjectType> mKinds;              // of the rows in use
};
