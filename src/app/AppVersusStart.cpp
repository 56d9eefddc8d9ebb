/*
 * Turns the server's replies about starting, reading and inviting into changes of two stores: the
 * open match in mVersusMatchData, and the rows of mVersusListItems, which hold invitations as well
 * as running and finished matches. A match asked for by its id and a repeated reading of the open
 * one both arrive in HandleGetVersusMatchResponse. Rows that are read again go through UpdateRow,
 * which also notices that a running match has ended. Where a handler sends the list-changed event,
 * it does so last, so that listeners read the finished list.
 */
#include "app/AppEvents.h"
#include "app/AppFriends.h"
#include "app/AppPlayer.h"
#include "app/AppVersus.h"
#include "app/Connection.h"
#include "app/DuelScreens.h"
#include "app/EnergyTimerManager.h"
#include "core/BaseUtilityController.h"
#include "core/Strings.h"
#include "protocol/User.h"
#include "protocol/VersusMessages.h"
#include "ui/AlertPopup.h"
#include "ui/IndicatorLayout.h"

// How a one-to-one match begins, and how one is opened.

namespace {
void CountMatch()
{
    AppPlayer::Instance()->ChangeMyUser([](User& me) { ++me.totalVersusMatch; });
}

void RemoveInvitationOf(QList<VersusListItemData>& rows, const QString& uid)
{
    // Only invitations go: a running or finished match against the same opponent keeps its row.
    // Rows without an opponent are skipped before the uid is read.
    rows.removeIf([&uid](const VersusListItemData& row) { return row.type == VersusListItemType::INVITATION && row.opponent && row.opponent->uid == uid; });
}

void AskToBuyEnergy()
{
    AlertPopup::Create()
        ->SetMessage(BaseUtilityController::GetString(Strings::INSUFFICIENT_ENERGY), CurrencyType::ENERGY)
        ->SetPositiveButton(BaseUtilityController::GetString(Strings::BUY_NOW), DuelScreens::BuyEnergy, true)
        ->SetCancelable(true)
        ->Show();
}
}

void AppVersus::HandleStart1V1MatchResponse(const Start1v1MatchResponse& reply)
{
    IndicatorLayout::HideIndicator();
    SetVersusMatchData(std::make_shared<VersusMatchData>(reply.match));
    // A match may start before its opponent is known. If there is one, his invitation has turned
    // into this match, and the list would otherwise show both.
    if (reply.match.opponent)
        RemoveInvitationOf(mVersusListItems, reply.match.opponent->uid);
    AddToVersusListData(reply.match.ToVersusListItemData());
    // A session id of 0 or less means that there is no session to read yet.
    if (reply.match.session_id > 0)
        SendGetSessionRequest(reply.match.session_id);
    CountMatch();
}

void AppVersus::HandleGetVersusMatchResponse(const VersusGetVersusMatchResponse& reply)
{
    // The reply is wanted for one of two reasons: the match is the open one, or the player has
    // asked to open it. Both can be true at once, and only the second one opens a screen and marks
    // the chat as read.
    const bool isHeld = mVersusMatchData && mVersusMatchData->id == reply.match.id;
    const bool isChosen = reply.match.id == mAskedMatch;
    if (!isHeld && !isChosen)
        return SendUnsubscribeRequest(reply.match.id);          // the player has left it meanwhile
    if (isChosen) {                                             // the indicator belongs to this match, not to another request such as a purchase
        ForgetAskedMatch();
        IndicatorLayout::HideIndicator();
    }
    SetVersusMatchData(std::make_shared<VersusMatchData>(reply.match));
    if (isChosen)
        AppEvents::VERSUS_MATCH_OPENED_EVENT.Send();
    VersusListItemData* row = GetVersusListItem(reply.match.id);
    if (!row)
        return AddToVersusListData(reply.match.ToVersusListItemData());
    // Taken before UpdateRow, which overwrites the whole row, including this count.
    const int unread = row->unseen_msg;
    UpdateRow(*row, reply.match.ToVersusListItemData());
    if (isChosen)
        MarkChatRead(reply.match.id);
    else
        row->unseen_msg = unread;                               // the match was only read again: unread messages stay unread
    // The session is read only if it isn't held yet, so reading the same match repeatedly doesn't
    // ask for it each time.
    if (row->session_id > 0 && !GetVersusSessionData(row->session_id))
        SendGetSessionRequest(row->session_id);
}

// The reply has all matches, or only finished ones. A finished match that the list lacks is not added.
void AppVersus::HandleVersusMatchesResponse(const VersusGetActiveMatchesResponse& reply)
{
    for (const VersusListItemData& read : reply.GetVersusListItemDatas()) {
        const bool isRunning = read.type == VersusListItemType::ACTIVE_MATCH;
        if (isRunning && read.opponent)
            RemoveInvitationOf(mVersusListItems, read.opponent->uid);
        // A known match is overwritten in place, whether it runs or has finished, so a row that
        // ended meanwhile changes its type here.
        if (VersusListItemData* held = GetVersusListItem(read.match_id))
            UpdateRow(*held, read);
        else if (isRunning)
            mVersusListItems.append(read);
    }
    AppEvents::VERSUS_LIST_DATA_CHANGED_EVENT.Send();
}

// The match may have ended while the connection was down.
void AppVersus::UpdateRow(VersusListItemData& held, const VersusListItemData& read)
{
    // Compared before the assignment below, which replaces the old type. Only the step from
    // running to not running counts: a row that was already finished doesn't ask for its session
    // again.
    const bool hasEnded = held.type == VersusListItemType::ACTIVE_MATCH && read.type != VersusListItemType::ACTIVE_MATCH;
    // The request flag is kept on this side and would be lost with the assignment. If the match
    // has just ended, ForgetChallenge then clears it for this opponent.
    const bool isRematchAsked = held.is_request_sent;
    held = read;
    held.is_request_sent = isRematchAsked;
    if (!hasEnded)
        return;
    ForgetChallenge(read);
    if (read.session_id > 0)
        SendGetSessionRequest(read.session_id);
}

// All invitations that still wait for an answer.
void AppVersus::HandleVersusMatchRequestsResponse(const VersusGetMatchRequestsResponse& reply)
{
    // The reply replaces the invitations as a whole, so those that it no longer contains
    // disappear. Rows of matches stay.
    mVersusListItems.removeIf([](const VersusListItemData& row) { return row.type == VersusListItemType::INVITATION; });
    AddToVersusListData(reply.GetVersusListItemDatas());
    AppEvents::VERSUS_LIST_DATA_CHANGED_EVENT.Send();
}

void AppVersus::HandleVersusMatchUpResponse(const MatchUpResponse& reply)
{
    // An answer to a challenge ends here and leaves the energy alone. Only a random match goes on
    // to take over the energy from the reply.
    if (reply.type != VersusInviteRequestType::RANDOM) {
        AppFriends::Instance()->OnChallengeAnswered();
        if (reply.status == VersusInviteStatus::ACCEPT)
            DuelScreens::ShowOpponentSearch();
        return;
    }
    EnergyTimerManager::SpendDownTo(reply.energy);
    AppPlayer::Instance()->TellMyUser();
    DuelScreens::ShowOpponentSearch();
}

void AppVersus::HandleVersusMatchUpRequestErrorResponse(const VersusMatchUpRequestErrorResponse& reply, const QString& error)
{
    const bool isSeenElsewhere = error == "request_not_found" || error == Connection::NOT_SIGNED_IN;        // VersusListLayout removes the row, or Connection shows an alert
    // An active match matches none of these branches and shows no message here, because it gets
    // its own alert with a way to that match below.
    if (error == "not_enough_energy")
        AskToBuyEnergy();
    else if (error == "country_not_same")
        AlertPopup::ShowMessage(BaseUtilityController::GetString(Strings::SOCIAL_PAGE_ALERT_MESSAGE_COUNTRY_NOT_SAME));
    else if (error != "has_active_match" && !isSeenElsewhere)
        AlertPopup::ShowMessage(BaseUtilityController::GetString(Strings::API_ERROR_MESSAGE_UNKNOWN));
    if (error != "has_active_match")
        return;
    RemoveInvitationOf(mVersusListItems, reply.to_id);
    // The button keeps a copy of the match id, since it is pressed long after the reply is gone.
    AlertPopup::Create()
        ->SetMessage(BaseUtilityController::GetString(Strings::VERSUS_MATCH_ALREADY_EXIST_ALERT_MESSAGE))
        ->SetPositiveButton(BaseUtilityController::GetString(Strings::VERSUS_MATCH_ALREADY_EXIST_POPUP_GO_TO_MATCH), [id = reply.match_id] { DuelScreens::OpenMatch(id); }, true)
        ->SetNegativeButton(BaseUtilityController::GetString(Strings::OK_BUTTON_TEXT))
        ->SetCancelable(true)
        ->Show();
    AppEvents::VERSUS_LIST_DATA_CHANGED_EVENT.Send();
}

void AppVersus::HandleVersusOpponentFoundGameResponse(const VersusOpponentFoundGameRepsonse& reply)
{
    RemoveInvitationOf(mVersusListItems, reply.opponent.uid);
    // The open match is changed in place and handed to SetVersusMatchData when its fields are
    // complete. The row below is handled separately, because the player may have another match
    // open, or none.
    if (const auto match = mVersusMatchData; match && match->id == reply.match_id) {
        // Keeps the uid from standing in the list twice if the same opponent is reported again.
        if (!match->players.contains(reply.opponent.uid))
            match->players.append(reply.opponent.uid);
        match->opponent = reply.opponent;
        match->opponent->active = true;
        match->session_id = reply.session_id;
        SetVersusMatchData(match);
    }
    VersusListItemData* row = GetActiveRow(reply.match_id);
    if (!row)
        return AddToVersusListData(reply.ToVersusListItemData());
    row->players = reply.players;
    row->opponent = reply.opponent.GetFriendData();
    // Set after the friend data is copied, which would overwrite it. An opponent who was found
    // just now counts as online.
    row->opponent->status = UserStatusType::ONLINE;
    row->session_id = reply.session_id;
    SendGetSessionRequest(reply.session_id);
    AppEvents::VERSUS_LIST_DATA_CHANGED_EVENT.Send();
}

void AppVersus::HandleVersusPlayerInvitedResponse(const VersusPlayerInvitedResponse& reply)
{
    AddToVersusListData(reply.ToVersusListItemData());
    AppEvents::VERSUS_INVITE_RECEIVED_EVENT.Send(reply);
}

void AppVersus::HandleVersusInviteMatchStartedResponse(const VersusInviteMatchStartedResponse& reply)
{
    VersusListItemData row = reply.ToVersusListItemData();
    // A negative count is raised to 0 first, so -1 becomes 1 and 2 becomes 3: the row has at least
    // one unread message.
    row.unseen_msg = qMax(0, row.unseen_msg) + 1;       // marks the match as new
    if (row.opponent)
        RemoveInvitationOf(mVersusListItems, row.opponent->uid);
    AddToVersusListData(row);
    CountMatch();
    if (row.session_id > 0)
        SendGetSessionRequest(row.session_id);
    AppEvents::VERSUS_MATCH_STARTED_EVENT.Send(reply.ToVersusListItemData());
    AppEvents::VERSUS_LIST_DATA_CHANGED_EVENT.Send();
}
