#pragma once
#include "ui/DeltaCurrencyData.h"

// A gain that the player owns already and hasn't seen yet: its icons still fly, its wheel still turns. The balances on the
// screen leave it out as long as this lives, and then catch up by themselves.
class UnseenGain
{
public:
    explicit UnseenGain(const DeltaCurrencyData& gain) : mGain(gain) { Add(1); }
    ~UnseenGain() { Add(-1); }
    Q_DISABLE_COPY_MOVE(UnseenGain)

    static const DeltaCurrencyData& GetAll() { return sAll; }
    static DeltaCurrencyData GetUnseenOf(DeltaCurrencyData gain);       // for who plays it now and takes it over

private:
    void Add(int times);

    inline static DeltaCurrencyData sAll;
    const DeltaCurrencyData mGain;
};
