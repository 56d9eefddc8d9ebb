#pragma once
#include "core/BaseLayout.h"

// A pile of cards, shown while the deck loads: one after the other goes from the front to the back. The template moves them.
class SwipeLoadingAnim : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    Q_INVOKABLE void MoveLastSiblingToFirst();      // the front card goes behind the others
    Q_INVOKABLE void ResetSiblings();

private:
    ViewList<> swipeObjects{this, "swipeObject"};
};
