#include "app/UnseenGain.h"
#include <algorithm>

void UnseenGain::Add(int times)
{
    for (int DeltaCurrencyData::* delta : DeltaCurrencyData::Balances())
        sAll.*delta += times * std::max(0, mGain.*delta);
}

DeltaCurrencyData UnseenGain::GetUnseenOf(DeltaCurrencyData gain)
{
    for (int DeltaCurrencyData::* delta : DeltaCurrencyData::Balances())
        gain.*delta = std::min(gain.*delta, sAll.*delta);
    return gain;
}
