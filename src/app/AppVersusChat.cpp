/*
 * Carries presence, chat messages and the mute switch into the records that repeat them: the open
 * match, the rows of the list and the chat session. A record that isn't held is passed over, but a
 * chat message for an unknown session makes the handlers ask the server for it. Events go out
 * between these steps and listeners may change the lists, so rows and sessions are looked up by id
 * after an event.
 */
#include "app/AppEvents.h"
#include "app/AppPlayer.h"
#include "app/AppVersus.h"
#include "protocol/User.h"
#include "protocol/VersusChatMessages.h"

// Whether the rival looks at the match, and what the two players write to each other.

namespace {
// Makes the message the session's last one; fields that VersusChatData lacks stay.
void Take(VersusSessionData& session, const VersusChatData& message)
{
    // A session without messages gets an empty one first, so that there is something to fill.
    if (!session.last_msg)
        session.last_msg.emplace();
    session.last_msg->data = message.data;
    session.last_msg->emote_pack = message.emote_pack;
    session.last_msg->type = message.type;
    session.last_msg->created_at = message.created_at;
    session.last_msg->from_id = message.from_id;
}
}

void AppVersus::SetOpponentActive(int matchId, bool isActive)
{
    if (const auto match = mVersusMatchData; match && match->opponent && match->id == matchId) {
        match->opponent->active = isActive;
        // The same record goes back in, so nothing is copied and the call only sends the event.
        SetVersusMatchData(match);
    }
    VersusListItemData* row = GetVersusListItem(matchId);
    if (!row)
        return;
    if (row->opponent)
        row->opponent->status = isActive ? UserStatusType::ONLINE : UserStatusType::OFFLINE;
    VersusSessionData* session = GetVersusSessionData(row->session_id);
    // One of two events goes out from here on: the list event if the session isn't held, otherwise
    // the session event.
    if (!session)
        return AppEvents::VERSUS_LIST_DATA_CHANGED_EVENT.Send();
    if (session->opponent)
        session->opponent->active = isActive;
    AppEvents::VERSUS_SESSION_DATA_CHANGED_EVENT.Send();
}

void AppVersus::HandleVersusMessageReceivedResponse(const VersusChatMessageReceivedResponse& reply)
{
    VersusChatData message = reply.GetChatData();
    message.created_at = reply.created_at;
    if (const auto match = mVersusMatchData; match && match->id == reply.match_id)
        match->AddInbox(message);
    // Results go into the inbox of the open match only. They change neither the last message nor
    // the unread count.
    if (IsResult(reply.type))
        return;
    if (VersusSessionData* session = GetVersusSessionData(reply.session_id)) {
        Take(*session, message);
        // A muted session still keeps the new last message; only the events are held back.
        if (!session->DidIMutedChat()) {
            AppEvents::VERSUS_MESSAGE_RECEIVED_EVENT.Send(*session);
            AppEvents::VERSUS_SESSION_DATA_CHANGED_EVENT.Send();
        }
    } else {
        SendGetSessionRequest(reply.session_id);
    }
    VersusListItemData* row = GetVersusListItem(reply.match_id);
    if (!row)
        return;
    // Whoever writes is there, so this overrides an earlier OFFLINE.
    if (row->opponent)
        row->opponent->status = UserStatusType::ONLINE;
    row->updated_time = reply.created_at;
    // A muted row gets the new time and status but no unread count and no event.
    if (row->DidIMutedChat())
        return;
    ++row->unseen_msg;
    AppEvents::VERSUS_LIST_DATA_CHANGED_EVENT.Send();
}

void AppVersus::HandleVersusMyChatMessageSentResponse(const VersusMyChatMessageSentResponse& reply)
{
    VersusChatData message = reply.GetChatData();
    message.created_at = reply.created_at;
    message.from_id = AppPlayer::Instance()->GetMyUser().uid;
    const auto match = mVersusMatchData;
    const bool isOpen = match && match->id == reply.vs_match_id;
    if (isOpen)
        match->AddInbox(message);
    const VersusListItemData* written = GetVersusListItem(reply.vs_match_id);
    // The row is asked first, then the open match. With no row and an open match of session 12
    // this gives 12; with neither it gives 0, and the handler stops below.
    const int sessionId = written ? written->session_id : isOpen ? match->session_id : 0;
    if (IsResult(reply.type) || sessionId <= 0)
        return;
    if (VersusSessionData* session = GetVersusSessionData(sessionId)) {
        Take(*session, message);
        session->updated_at = reply.created_at;
        AppEvents::VERSUS_SESSION_DATA_CHANGED_EVENT.Send();
    } else {
        SendGetSessionRequest(sessionId);
    }
    // Looked up again, because listeners of the session event may have replaced the entry that
    // `written` points to.
    if (VersusListItemData* row = GetVersusListItem(reply.vs_match_id)) {
        row->updated_time = reply.created_at;
        AppEvents::VERSUS_LIST_DATA_CHANGED_EVENT.Send();
    }
}

// The reply doesn't tell whether the chat is muted now, so this switches from the last known state.
void AppVersus::HandleVersusSwitchMuteChatResponse()
{
    // This copy of the pointer keeps the record alive if a listener closes the match during the
    // list event; its session_id is still needed after that.
    const auto match = mVersusMatchData;
    if (!match)
        return;
    // The new state comes from the open match alone and is then written everywhere. If the match
    // is unmuted and a row is muted, both end up muted, whereas switching each one would keep them
    // apart.
    const bool isMuted = !match->DidIMutedChat();
    match->SetDidIMutedChat(isMuted);
    for (VersusListItemData& row : mVersusListItems) {
        if (row.session_id == match->session_id)
            row.DidIMutedChat() = isMuted;
    }
    AppEvents::VERSUS_LIST_DATA_CHANGED_EVENT.Send();
    if (VersusSessionData* session = GetVersusSessionData(match->session_id)) {
        session->DidIMutedChat() = isMuted;
        AppEvents::VERSUS_SESSION_DATA_CHANGED_EVENT.Send();
    }
}
