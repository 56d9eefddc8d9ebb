#pragma once
#include <QMetaType>

// What a player gains and loses at once; it drives the animations of the balances.
struct DeltaCurrencyData
{
    int deltaTrophy = 0;
    int deltaGem = 0;
    int deltaCoin = 0;
    int deltaTicket = 0;
    int deltaEnergy = 0;
    int deltaNoAd = 0;          // days, −1 for good; nothing animates it

    bool IsEmpty() const { return !deltaTrophy && !deltaGem && !deltaCoin && !deltaTicket && !deltaEnergy; }
};
Q_DECLARE_METATYPE(DeltaCurrencyData)
