#pragma once
#include "ui/IRecyclerViewEvent.h"
#include "ui/RecyclingScroller.h"

// The list of chats, friends, notifications and tables, in a ScrollArea. Its adapter makes and fills the rows, which tell their
// own heights: see ListAdapter.h for one that does so from a list of records.
class RecyclerView : public RecyclingScroller
{
    Q_OBJECT
    QML_ELEMENT

public:
    void AddListener(IRecyclerViewEvent* listener) { mListener = listener; }    // must live as long as the list

    void CreateItems();                     // all anew, from the start
    void AddItem();                         // after one item was appended to the data; it is scrolled to when the end was in view
    void Insert(int index, int count);      // after items were inserted above; what the player sees doesn't move
    void UpdateItems();                     // after items were replaced, came or went; the player stays where he has scrolled to
    void ClearItems() { DropRows(); }

    void MoveToBottom();
    void MoveToTop();
    void FocusItem(int index);              // to the middle of the visible part
    void MoveOneStepUp();                   // a small nudge

    QList<View> GetDisplayItems() const;    // the rows that exist, from the top downwards

protected:
    int CountItems() const override { return mListener ? mListener->ItemCount() : 0; }
    View MakeRow(int index) override;
    View ReuseRow(const View& row, int index, int oldIndex) override { return mListener->OnBindItem(row, index, oldIndex); }
    void DropRow(const View& row, int index) override { mListener->OnDestroyed(row, index); }

private:
    IRecyclerViewEvent* mListener = nullptr;
};
