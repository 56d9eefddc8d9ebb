#pragma once
#include "core/BaseLayout.h"
#include "protocol/SwipeRecords.h"

class SwipeCardLayout;
class SwipeCardLayoutHandler;

// Three cards that are used again and again: the one decided last, out of sight; the one before the player; the next, beneath it.
class SwipeDeck : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetDeck(const QList<SwipeCardItem>& cardItems, int currentCardIndex, SwipeCardLayoutHandler* handler);
    void GoToNextCard();
    void Undo();                                // goes back to the card that was decided last
    void BringBack();                           // the current card returns from where it was thrown
    void SkipCurrent();                         // goes to the next card without a decision
    void SetCanCompleteDrag(bool canComplete);

    SwipeCardLayout* GetCurrentCard() const { return mSlots[CURRENT]; }
    const SwipeCardItem& GetPreviousCardData() const { return mItems[mCurrentCardIndex - 1]; }
    bool IsFinished() const { return mCurrentCardIndex >= mItems.size(); }

protected:
    void OnAwake() override;

private:
    enum Slot { PREVIOUS, CURRENT, NEXT };
    void Fill(Slot slot);

    ViewList<Widget<SwipeCardLayout>> swipeCardLayouts{this, "swipeCardLayouts"};
    QList<SwipeCardLayout*> mSlots;
    QList<SwipeCardItem> mItems;
    SwipeCardLayoutHandler* mHandler = nullptr;
    int mCurrentCardIndex = 0;
    bool mIsFirstTime = true;                   // no deck has been shown yet: its cards come up from below
};
