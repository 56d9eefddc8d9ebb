/*
 * Changes the cards' sibling order: one method sends the list's last card behind, the other
 * restores the list's order.
 */
#include "versus/swipe/SwipeLoadingAnim.h"
#include "engine/QmlClass.h"

void SwipeLoadingAnim::MoveLastSiblingToFirst()
{
    swipeObjects.last().SetAsFirstSibling();
}

void SwipeLoadingAnim::ResetSiblings()
{
    for (int i = 0; i < swipeObjects.size(); ++i)
        swipeObjects[i].SetSiblingIndex(i);
}

QML_CLASS(SwipeLoadingAnim)
#include "moc_SwipeLoadingAnim.cpp"
