#include "versus/MatchUp.h"
#include "app/AppVersus.h"
#include "core/BaseUtilityController.h"
#include "protocol/VersusMessages.h"
#include "ui/IndicatorLayout.h"

void MatchUp::Open(int matchId)
{
    IndicatorLayout::Create()->Show();
    AppVersus::Instance()->AskForVersusMatch(matchId);
}

void MatchUp::OpenFromList(int matchId)
{
    Open(matchId);
    AppVersus::Instance()->isVersusListItemClicked = true;
}

bool MatchUp::OpenWaiting()
{
    for (const VersusListItemData& row : AppVersus::Instance()->GetVersusListData()) {
        if (row.type != VersusListItemType::ACTIVE_MATCH || row.opponent || !row.is_my_turn)
            continue;
        Open(row.match_id);
        return true;
    }
    return false;
}

void MatchUp::FindOpponent()
{
    IndicatorLayout::Create()->Show();
    VersusMatchUpRequest request;
    request.req_type = VersusInviteRequestType::RANDOM;
    request.vs_type = VersusMatchType::ONE_VS_ONE;
    BaseUtilityController::SendWebSocketData(request);
}

void MatchUp::AnswerInvitation(int requestId, bool isAccepted)
{
    VersusMatchUpRequest request;
    request.req_type = VersusInviteRequestType::INVITE;
    request.vs_type = VersusMatchType::ONE_VS_ONE;
    request.id = requestId;
    request.status = isAccepted ? VersusInviteStatus::ACCEPT : VersusInviteStatus::REJECT;
    BaseUtilityController::SendWebSocketData(request);
}
