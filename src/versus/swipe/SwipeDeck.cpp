/*
 * Deals a list of items onto three card widgets that change roles instead of being created anew. A
 * widget's place in mSlots is its role, and mCurrentCardIndex must move in step with each rotation
 * of that list. OnAwake fills mSlots, so it has to run before a deck is set.
 */
#include "versus/swipe/SwipeDeck.h"
#include "engine/QmlClass.h"
#include "versus/swipe/SwipeCardLayout.h"

void SwipeDeck::OnAwake()
{
    BaseLayout::OnAwake();
    for (const auto& card : swipeCardLayouts)
        mSlots.append(card.Get());
}

void SwipeDeck::SetDeck(const QList<SwipeCardItem>& cardItems, int currentCardIndex, SwipeCardLayoutHandler* handler)
{
    mItems = cardItems;
    mCurrentCardIndex = currentCardIndex;
    mHandler = handler;
    // Goes from back to front: each card is put on top of the last, so CURRENT covers NEXT.
    for (const Slot slot : {NEXT, CURRENT, PREVIOUS}) {
        // On the first deck a reset would put the cards at their final height, and nothing would
        // come up.
        if (!mIsFirstTime)
            mSlots[slot]->ResetCard(true);
        View(mSlots[slot]).SetAsLastSibling();
        Fill(slot);
        mSlots[slot]->ComeUpAnimation();
    }
    mSlots[PREVIOUS]->SkipImmediate();
    mIsFirstTime = false;
}

void SwipeDeck::Fill(Slot slot)
{
    // With the current index at 4, the slots get items 3, 4 and 5.
    const int index = mCurrentCardIndex + slot - CURRENT;
    const bool isThere = index >= 0 && index < mItems.size();
    View(mSlots[slot]).SetActive(isThere);
    if (isThere)
        mSlots[slot]->SetData(mItems[index], mHandler);
    mSlots[slot]->SetInteractable(slot == CURRENT);
}

// The decided card becomes PREVIOUS and goes on flying out; the PREVIOUS one before it is filled anew as NEXT.
void SwipeDeck::GoToNextCard()
{
    ++mCurrentCardIndex;
    // Cards A, B, C become B, C, A.
    mSlots.append(mSlots.takeFirst());
    View(mSlots[NEXT]).SetAsFirstSibling();
    // This card may still be flying out or lie far to the side, so it is stopped and centred at
    // once, beneath the others.
    mSlots[NEXT]->ResetCard(true);
    Fill(NEXT);
    mSlots[CURRENT]->SetInteractable(true);
}

void SwipeDeck::Undo()
{
    // Needs a decided card, so the index must be at least 1. Cards A, B, C become C, A, B: A
    // returns to the middle, B goes back beneath it, and C takes the item before A's.
    --mCurrentCardIndex;
    mSlots.prepend(mSlots.takeLast());
    View(mSlots[PREVIOUS]).SetAsLastSibling();
    mSlots[PREVIOUS]->SkipImmediate();
    Fill(PREVIOUS);
    BringBack();
    mSlots[NEXT]->SetInteractable(false);
    mSlots[NEXT]->ResetCard(false);
}

void SwipeDeck::BringBack()
{
    mSlots[CURRENT]->SetInteractable(true);
    mSlots[CURRENT]->ResetCard(false);
}

void SwipeDeck::SkipCurrent()
{
    // The card is moved away before the rotation, while it is still CURRENT.
    mSlots[CURRENT]->SetInteractable(false);
    mSlots[CURRENT]->SkipImmediate();
    GoToNextCard();
}

void SwipeDeck::SetCanCompleteDrag(bool canComplete)
{
    for (SwipeCardLayout* card : mSlots)
        card->SetCanCompleteDrag(canComplete);
}

QML_CLASS(SwipeDeck)
#include "moc_SwipeDeck.cpp"
