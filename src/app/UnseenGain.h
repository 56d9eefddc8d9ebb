#pragma once
#include "protocol/DeltaCurrencyData.h"
#include <QList>

// A gain that the player owns already and hasn't seen yet: its icons still fly, its wheel still turns. The balances on the
// screen leave it out as long as this object lives, and then catch up by themselves.
class UnseenGain
{
public:
    enum Turn { NEXT, LAST };                       // when it is played, of all gains that still wait
    explicit UnseenGain(const DeltaCurrencyData& gain, Turn turn = NEXT);
    ~UnseenGain() { sLiving.removeOne(this); }
    Q_DISABLE_COPY_MOVE(UnseenGain)

    static DeltaCurrencyData GetAll();
    // The caller plays `gain` now. Returns the part that was hidden until then, and hides it no longer.
    static DeltaCurrencyData Take(const DeltaCurrencyData& gain);

private:
    inline static QList<UnseenGain*> sLiving;       // in the order in which they are played
    DeltaCurrencyData mGain;
};
