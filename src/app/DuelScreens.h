#pragma once

// What the application object needs of the screens when a duel begins, goes on or ends, whatever scene is up. It knows only
// this; versus/DuelScreens.cpp does it.
namespace DuelScreens {
void ShowOpponentSearch();
void OpenMatch(int matchId);
void BuyEnergy();
bool IsSwipeDeckOpen();
void CheckGameEndOffers();
}
