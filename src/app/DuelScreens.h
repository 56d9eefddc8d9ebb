#pragma once

// What the application object needs from the screens when a duel begins, goes on or ends, whatever scene is open. It knows no other
// screen of duels; versus/DuelScreens.cpp implements these functions.
namespace DuelScreens {
void ShowOpponentSearch();
void OpenMatch(int matchId);
void BuyEnergy();
bool IsSwipeDeckOpen();
void CheckGameEndOffers();
}
