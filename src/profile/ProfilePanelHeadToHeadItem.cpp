#include "profile/ProfilePanelHeadToHeadItem.h"
#include "app/AnalyticsManager.h"
#include "app/App.h"
#include "core/Strings.h"
#include "engine/QmlClass.h"
#include "protocol/WebSocketDataType.h"
#include "ui/AvatarView.h"
#include "versus/MatchUp.h"

void ProfilePanelHeadToHeadItem::SetData(const User& opponent)
{
    mOpponent = opponent;
    avFirstPlayer->SetData(App::Instance()->GetMyUser().customization);
    txtFirstUsername.SetText(GetString(Strings::MULTIPLE_USE_YOU));
    avSecondPlayer->SetData(opponent.customization);
    txtSecondUsername.SetText(opponent.nickname);
    const Friend* other = App::Instance()->GetFriendsData().GetFriend(opponent.uid);
    SetInvitation(other && other->isInvitationSent ? SENT : NONE);
}

void ProfilePanelHeadToHeadItem::SetInvitation(Invitation invitation)
{
    mInvitation = invitation;
    Refresh();
}

int ProfilePanelHeadToHeadItem::GetActiveMatchId() const
{
    for (const VersusListItemData& row : std::as_const(*App::Instance()).GetVersusListData()) {
        if (row.type == VersusListItemType::ACTIVE_MATCH && row.opponent && row.opponent->uid == mOpponent.uid)
            return row.match_id;
    }
    return 0;
}

void ProfilePanelHeadToHeadItem::Refresh()
{
    VersusSessionData* session = App::Instance()->GetVersusSessionData(mOpponent.uid);
    goScores.SetActive(session);
    if (session) {
        txtFirstScore.SetText(QString::number(session->MyH2hScore()));
        txtSecondScore.SetText(QString::number(session->OpponentH2hScore()));
    }
    const bool isRunning = GetActiveMatchId() != 0;
    if (isRunning)
        mInvitation = NONE;             // the invitation has led to this match
    btnGoToActiveMatch.SetActive(isRunning);
    goRematchSent.SetActive(mInvitation == SENT);
    btnRematch.SetActive(session && !isRunning && mInvitation != SENT);
    btnVsRequest.SetActive(!session && !isRunning && mInvitation != SENT);
    for (const Button& button : {btnRematch, btnVsRequest})
        button.SetInteractable(mInvitation == NONE);
}

void ProfilePanelHeadToHeadItem::SetListeners()
{
    BaseController::SetListeners();
    WhenClicked(btnVsRequest, [this] {
        AnalyticsManager::Instance()->LogEvent("profile_panel_vs_request_button_click");
        Invite();
    });
    WhenClicked(btnRematch, [this] {
        AnalyticsManager::Instance()->LogEvent("profile_panel_rematch_button_click");
        Invite();
    });
    WhenClicked(btnGoToActiveMatch, [this] {
        AnalyticsManager::Instance()->LogEvent("profile_panel_go_to_match_button_click");
        MatchUp::Open(GetActiveMatchId());
    });
}

void ProfilePanelHeadToHeadItem::Invite()
{
    if (App::Instance()->Challenge(mOpponent.uid))
        SetInvitation(ASKED);
}

void ProfilePanelHeadToHeadItem::OnEventReceive(int e, const QVariantList& datas)
{
    BaseController::OnEventReceive(e, datas);
    if (e == AppEvents::VERSUS_LIST_DATA_CHANGED_EVENT || e == AppEvents::VERSUS_SESSION_DATA_CHANGED_EVENT)
        Refresh();
    AppEvents::CHALLENGES_ENDED_EVENT.On(e, datas, [this] { SetInvitation(NONE); });
    const Friend* other = App::Instance()->GetFriendsData().GetFriend(mOpponent.uid);
    if (e == AppEvents::FRIENDS_DATA_CHANGED_EVENT && mInvitation == SENT && other && !other->isInvitationSent)
        SetInvitation(NONE);
}

void ProfilePanelHeadToHeadItem::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data)
{
    BaseController::OnWebSocketDataReceive(dataType, data);
    if (dataType == WebSocketDataType::VERSUS_MATCH_UP_RESPONSE && mInvitation == ASKED)
        SetInvitation(SENT);
}

QML_CLASS(ProfilePanelHeadToHeadItem)
#include "moc_ProfilePanelHeadToHeadItem.cpp"
