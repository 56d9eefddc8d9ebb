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
    int deltaNoAd = 0;          // days, −1 for good; nothing animates it
    int deltaBestTrophy = 0;    // how much higher the best trophy count is: less than the gain for who had lost some

    // The five that a player has a balance of, in the order in which they are shown.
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
