#pragma once
#include "ui/IRecyclerViewEvent.h"
#include "ui/RecyclingScroller.h"

// The list that chats, friends, notifications and leaderboards use. It lies directly in a ScrollArea. Its adapter makes and fills the
// rows, whose heights come from their own templates. Derive the adapter from ListAdapter, which shows a list of records.
class RecyclerView : public RecyclingScroller
{
    Q_OBJECT
    QML_ELEMENT

public:
    void AddListener(IRecyclerViewEvent* listener) { mListener = listener; }    // the adapter must live as long as the list

    void CreateItems();                     // makes all rows anew and scrolls to the start
    void AddItem();                         // call it after appending an item to the data: scrolls there if the end was in view
    void Insert(int index, int count);      // call it after inserting items at `index`: what the player sees doesn't move
    void UpdateItems();                     // call it after replacing, adding or removing items: fills the rows anew without scrolling
    void ClearItems() { DropRows(); }

    void MoveToBottom();
    void MoveToTop();
    void FocusItem(int index);              // scrolls the item to the middle of the visible part
    void MoveOneStepUp();                   // scrolls up by a quarter of a row

    QList<View> GetDisplayItems() const;    // the rows that exist, from the top downwards

protected:
    int CountItems() const override { return mListener ? mListener->ItemCount() : 0; }
    View MakeRow(int index) override;
    View ReuseRow(const View& row, int index, int oldIndex) override { return mListener->OnBindItem(row, index, oldIndex); }
    void DropRow(const View& row, int index) override { mListener->OnDestroyed(row, index); }

private:
    IRecyclerViewEvent* mListener = nullptr;
};
