/*
 * Keeps the open match, the list rows and the chat sessions up to date and sends the player's
 * requests about them. The open match is a shared record that is updated in place while its id
 * stays the same; a different match first ends the subscription to the old one. Rows and sessions
 * are merged through Put. Adding a single row or session sends an event, but adding several rows,
 * changing a row or marking a chat read doesn't, so there the caller has to tell the listeners.
 */
#include "app/AppVersus.h"
#include "app/AnalyticsManager.h"
#include "app/AppEvents.h"
#include "app/DuelScreens.h"
#include "core/BaseUtilityController.h"
#include "core/Extension.h"
#include "economy/AdManager.h"
#include "protocol/VersusChatMessages.h"
#include "protocol/VersusMessages.h"

namespace {
// Overwrites the entry that isSame finds, which keeps its place in the list, or appends the
// record. Appending can move the entries, so pointers into the list don't outlast this call.
template <class Record, class Test>
void Put(QList<Record>& list, const Record& record, Test isSame)
{
    if (Record* held = Extension::Find(list, isSame))
        *held = record;
    else
        list.append(record);
}

void SendMatchRequest(int matchId)
{
    VersusGetMatchRequest request;
    request.id = matchId;
    BaseUtilityController::SendWebSocketData(request);
}
}

// ---- The match that is open

void AppVersus::SetVersusMatchData(const std::shared_ptr<VersusMatchData>& match)
{
    // Null closes the match, and this way out sends no changed event.
    if (!match)
        return ClearVersusMatchData();
    // With match 7 open, another record of match 7 is copied into the held one. If the caller has
    // edited the held record itself, there is nothing to copy and only the event is sent. A record
    // of match 8 replaces the pointer.
    if (mVersusMatchData && mVersusMatchData->id == match->id) {
        if (match != mVersusMatchData)
            *mVersusMatchData = *match;         // everybody who shares the record sees the change
    } else {
        // This has to come before the assignment, because it unsubscribes from whatever match is
        // held at that moment.
        ClearVersusMatchData();
        mVersusMatchData = match;
    }
    AppEvents::VERSUS_MATCH_DATA_CHANGED_EVENT.Send();
}

void AppVersus::ClearVersusMatchData()
{
    mAskedMatch = 0;
    // The member is emptied before the request goes out, so a second call finds no match and sends
    // nothing.
    if (const auto match = std::exchange(mVersusMatchData, nullptr))
        SendUnsubscribeRequest(match->id);
}

void AppVersus::SendUnsubscribeRequest(int matchId)
{
    VersusUnsubscribeMatchRequest request;
    request.id = matchId;
    BaseUtilityController::SendWebSocketData(request);
}

void AppVersus::AskForVersusMatch(int matchId)
{
    // Only the id is noted. The match that is open stays open until SetVersusMatchData or
    // ClearVersusMatchData is called.
    mAskedMatch = matchId;
    isVersusListItemClicked = false;
    SendMatchRequest(matchId);
}

void AppVersus::SendGetVersusMatchRequest() const
{
    if (mVersusMatchData)
        SendMatchRequest(mVersusMatchData->id);
}

void AppVersus::SendUseExtraLifeRequest(int matchId, bool isAccepted, ExtraLifeUseType useType)
{
    // Noted for a declined extra life too, and overwritten by the next request.
    mExtraLifePayment = useType;
    VersusUseExtraLifeRequest request;
    request.accepted = isAccepted;
    request.match_id = matchId;
    request.with = useType;
    BaseUtilityController::SendWebSocketData(request);
}

void AppVersus::SendResignRequest(int matchId)
{
    mResigning = matchId;
    VersusResignGameRequest request;
    request.id = matchId;
    BaseUtilityController::SendWebSocketData(request);
}

// ---- Matches, old and new, and invitations

void AppVersus::AddToVersusListData(const VersusListItemData& row)
{
    // The type of the held row decides what is compared. A held invitation is found by its req_id,
    // so a match row with the same req_id takes its place; other rows are found by match_id.
    Put(mVersusListItems, row, [&row](const VersusListItemData& other) {
        return other.type == VersusListItemType::INVITATION ? other.req_id == row.req_id : other.match_id == row.match_id;
    });
    AppEvents::VERSUS_LIST_DATA_CHANGED_EVENT.Send();
}

void AppVersus::AddToVersusListData(const QList<VersusListItemData>& rows)
{
    // Here the type of the new row decides: an invitation is always appended, while a match
    // replaces the first row with its match_id.
    for (const VersusListItemData& row : rows)
        Put(mVersusListItems, row, [&row](const VersusListItemData& other) { return row.type != VersusListItemType::INVITATION && other.match_id == row.match_id; });
}

void AppVersus::ChangeVersusListItem(const VersusListItemData& row)
{
    // A row whose match isn't in the list is dropped, not added.
    if (VersusListItemData* held = GetVersusListItem(row.match_id))
        *held = row;
}

VersusListItemData* AppVersus::GetVersusListItem(int matchId)
{
    return Extension::Find(mVersusListItems, &VersusListItemData::match_id, matchId);
}

VersusListItemData* AppVersus::GetActiveRow(int matchId)
{
    // Unlike GetVersusListItem, this passes over invitations and ended matches with the same id.
    return Extension::Find(mVersusListItems, [matchId](const VersusListItemData& row) { return row.type == VersusListItemType::ACTIVE_MATCH && row.match_id == matchId; });
}

QList<VersusListItemData> AppVersus::GetZindleMatchHistoryData() const
{
    QList<VersusListItemData> over;
    std::copy_if(mVersusListItems.begin(), mVersusListItems.end(), std::back_inserter(over), [](const VersusListItemData& row) {
        return row.type == VersusListItemType::FINISHED_MATCH || row.type == VersusListItemType::EXPIRED_MATCH;
    });
    return over;
}

// ---- Conversations

VersusSessionData* AppVersus::GetVersusSessionData(int sessionId)
{
    return Extension::Find(mVersusSessionDatas, &VersusSessionData::id, sessionId);
}

VersusSessionData* AppVersus::GetVersusSessionData(const QString& opponentUid)
{
    // A session may have no opponent, so that is tested before the uid is read.
    return Extension::Find(mVersusSessionDatas, [&opponentUid](const VersusSessionData& session) { return session.opponent && session.opponent->uid == opponentUid; });
}

void AppVersus::AddToVersusSessionsData(const VersusSessionData& session)
{
    Put(mVersusSessionDatas, session, [&session](const VersusSessionData& other) { return other.id == session.id; });
    AppEvents::VERSUS_SESSION_DATA_CHANGED_EVENT.Send();
}

void AppVersus::SendGetSessionRequest(int sessionId)
{
    GetVsSessionRequest request;
    request.id = sessionId;
    BaseUtilityController::SendWebSocketData(request);
}

// Two players have one chat for all their matches.
bool AppVersus::MarkChatRead(int matchId)
{
    const VersusListItemData* read = GetVersusListItem(matchId);
    if (!read)
        return false;
    const int session = read->session_id;
    bool wasNew = false;
    for (VersusListItemData& row : mVersusListItems) {
        // If matches 3 and 9 share session 12, reading the chat of match 3 clears the count of
        // both. Without a session, at 0 or below, only the row itself is cleared; otherwise all
        // rows without a session would count as one chat.
        if (row.match_id == matchId || (session > 0 && row.session_id == session))
            wasNew |= std::exchange(row.unseen_msg, 0) > 0;
    }
    return wasNew;
}

void AppVersus::TryShowInterstitialForZindleGame(bool isGameEnd)
{
    static constexpr char PLACE[] = "versus_turn_changed";
    if (DuelScreens::IsSwipeDeckOpen())
        return;                                 // no advertisement covers the deck
    // Logged before the advertisement is tried, so the event also counts the times when none is
    // shown.
    AnalyticsManager::Instance()->LogEvent(PLACE);
    // The advertisement is tried after an ordinary turn too. The offers follow only when the call
    // returns false and the game has ended.
    if (!AdManager::Instance()->ShowInterstitialIfNeed(PLACE, ModeType::ZINDLE_MODE) && isGameEnd)
        DuelScreens::CheckGameEndOffers();
}
