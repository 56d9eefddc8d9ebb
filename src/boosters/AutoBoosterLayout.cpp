#include "boosters/AutoBoosterLayout.h"
#include "app/AppMatches.h"
#include "boosters/TurnLimits.h"
#include "core/Extension.h"
#include "engine/QmlClass.h"
#include "protocol/MatchMessages.h"

bool AutoBoosterLayout::IsAllowed() const
{
    const auto& match = AppMatches::Instance()->GetMatchData();
    const Player* me = match ? match->GetMyPlayer() : nullptr;
    return me && !TurnLimits::HasUsedAll(*me);
}

// Of the rivals who can still take an obstacle, the next one above the player; if there is none, the next one below.
QString AutoBoosterLayout::GetAvailablePlayerId()
{
    const auto& match = AppMatches::Instance()->GetMatchData();
    if (!match)             // the player is leaving the match
        return {};
    QList<const Player*> ranking;
    for (const Player& player : match->players)
        ranking.append(&player);
    std::stable_sort(ranking.begin(), ranking.end(), [](const Player* a, const Player* b) { return a->score > b->score; });
    const qsizetype mine = ranking.indexOf(match->GetMyPlayer());
    std::reverse(ranking.begin(), ranking.begin() + mine);
    ranking.remove(mine);
    const auto* target = Extension::Find(ranking, [](const Player* player) { return TurnLimits::CanTakeObstacle(*player); });
    return target ? (*target)->uid : QString();
}

void AutoBoosterLayout::OnButtonClick()
{
    UseBoosterRequest request;
    request.b_id = GetActiveBoosterId();
    if (!mIsCanUse || (request.to = GetAvailablePlayerId()).isEmpty())
        return;
    SendWebSocketData(request);
    SetCanUse(false);           // until the server has answered
    SendEvent(AUTO_BOOSTER_REQUEST_SENT_EVENT, request.b_id, btnThis.WorldPosition());
    ButtonClickAnimation();
}

QML_CLASS(AutoBoosterLayout)
#include "moc_AutoBoosterLayout.cpp"
