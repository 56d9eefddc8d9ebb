#pragma once
#include "engine/Tween.h"
#include "engine/Views.h"

// A button for a duel against anybody. It opens a duel that still waits for its opponent, if there is one. Otherwise it shows
// the cost in energy, and half a second later asks the server for a new duel.
class RandomDuelButton : public Button
{
public:
    RandomDuelButton(ViewOwner* owner, const char* name, const char* clickedEvent) : Button(owner, name), mClickedEvent(clickedEvent) {}

    void FindOpponent();
    bool IsPaying() const { return mPaying != 0; }
    void Cancel();              // call it when the screen closes: a duel that has not been asked for yet costs nothing

private:
    void Log(const char* what) const;

    const char* mClickedEvent;
    TweenId mPaying = 0;
};
