#pragma once
#include "engine/Tween.h"
#include "engine/Views.h"

// A button for a duel against anybody. One that waits for its opponent goes on; a new one shows its cost before it is asked for.
class RandomDuelButton : public Button
{
public:
    RandomDuelButton(ViewOwner* owner, const char* name, const char* clickedEvent) : Button(owner, name), mClickedEvent(clickedEvent) {}

    void FindOpponent();
    bool IsPaying() const { return mPaying != 0; }
    void Cancel();              // its screen closes: what has not been asked for yet costs nothing

private:
    void Log(const char* what) const;

    const char* mClickedEvent;
    TweenId mPaying = 0;
};
