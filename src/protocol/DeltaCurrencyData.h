#pragma once
#include <QMetaType>
#include <array>

// What a player gains and loses at once; it drives the animations of the balances.
struct DeltaCurrencyData
{
    int deltaTrophy = 0;
    int deltaGem = 0;
    int deltaCoin = 0;
    int deltaTicket = 0;
    int deltaEnergy = 0;
    int deltaNoAd = 0;          // days without advertisements, −1 for good; not animated
    int deltaBestTrophy = 0;    // the rise of the best trophy count: less than deltaTrophy if the player had lost some before

    // The members for which a player has a balance, in the order in which the balances are shown.
    static constexpr std::array<int DeltaCurrencyData::*, 5> Balances() { return {&DeltaCurrencyData::deltaTrophy, &DeltaCurrencyData::deltaGem,
        &DeltaCurrencyData::deltaCoin, &DeltaCurrencyData::deltaTicket, &DeltaCurrencyData::deltaEnergy}; }
    DeltaCurrencyData& operator+=(const DeltaCurrencyData& other);
    bool IsEmpty() const { return !deltaTrophy && !deltaGem && !deltaCoin && !deltaTicket && !deltaEnergy; }
};

inline DeltaCurrencyData& DeltaCurrencyData::operator+=(const DeltaCurrencyData& other)
{
    for (int DeltaCurrencyData::* delta : Balances())
        this->*delta += other.*delta;
    return *this;
}
Q_DECLARE_METATYPE(DeltaCurrencyData)
