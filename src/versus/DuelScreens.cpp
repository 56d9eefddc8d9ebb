#include "app/DuelScreens.h"
#include "core/ScenesManager.h"
#include "economy/EnergyRefillPopup.h"
#include "engagement/ReminderManager.h"
#include "mainscene/GoToEvents.h"
#include "protocol/SharedEnums.h"
#include "versus/MatchUp.h"
#include "versus/matchup/VersusOpponentSearchPanel.h"
#include "versus/swipe/SwipePageController.h"

void DuelScreens::ShowOpponentSearch() { VersusOpponentSearchPanel::Create()->Show(); }
void DuelScreens::OpenMatch(int matchId) { MatchUp::Open(matchId); }
bool DuelScreens::IsSwipeDeckOpen() { return SwipePageController::sInstance; }
void DuelScreens::CheckGameEndOffers() { ReminderManager::Instance()->CheckGameEndOffers(); }

void DuelScreens::BuyEnergy()
{
    if (ScenesManager::Instance()->GetActiveScene() == Scenes::MAIN)
        GoToEvents::GO_TO_SHOP_EVENT.Send(CurrencyType::ENERGY);
    else
        EnergyRefillPopup::Open();              // opens over the duel, which stays open
}
