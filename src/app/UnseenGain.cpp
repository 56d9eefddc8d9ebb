#include "app/UnseenGain.h"
#include <algorithm>

UnseenGain::UnseenGain(const DeltaCurrencyData& gain, Turn turn)
{
    for (int DeltaCurrencyData::* delta : DeltaCurrencyData::Balances())
        mGain.*delta = std::max(0, gain.*delta);
    sLiving.insert(turn == NEXT ? 0 : sLiving.size(), this);
}

DeltaCurrencyData UnseenGain::GetAll()
{
    DeltaCurrencyData all;
    for (const UnseenGain* each : sLiving)
        all += each->mGain;
    return all;
}

DeltaCurrencyData UnseenGain::Take(const DeltaCurrencyData& gain)
{
    DeltaCurrencyData taken;
    for (int DeltaCurrencyData::* delta : DeltaCurrencyData::Balances()) {
        for (UnseenGain* each : sLiving) {
            const int part = std::clamp(gain.*delta - taken.*delta, 0, each->mGain.*delta);
            taken.*delta += part;
            each->mGain.*delta -= part;
        }
    }
    return taken;
}
