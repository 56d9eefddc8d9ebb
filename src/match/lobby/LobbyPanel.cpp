#include "match/lobby/LobbyPanel.h"
#include "app/AppEvents.h"
#include "app/AppMatches.h"
#include "core/Scenes.h"
#include "core/Strings.h"
#include "engine/QmlClass.h"
#include "match/GameSceneController.h"
#include "match/lobby/InviteFriendsPanel.h"
#include "match/lobby/LobbyChatLayout.h"
#include "match/lobby/LobbyPlayersLayout.h"
#include "match/lobby/LobbySettingsPanel.h"
#include "protocol/LobbyMessages.h"
#include "protocol/WebSocketDataType.h"
#include "ui/AlertPopup.h"

namespace {
constexpr double INVITATION_AFTER = 0.5;        // seconds in which the lobby itself can be seen
constexpr double COUNTDOWN = 5;
}

void LobbyPanel::SetListeners()
{
    BaseController::SetListeners();
    WhenClicked(btnBack, [] { AskToLeave(); });
    WhenClicked(btnStart, [] { CreatePopup<LobbySettingsPanel>(true)->Show(); });
    WhenClicked(btnInviteFriend, [] { CreatePopup<InviteFriendsPanel>(true)->Show(); });
}

void LobbyPanel::AskToLeave()
{
    AlertPopup::Ask(GetString(Strings::LOBBY_LEAVE_ALERT), [] { SendWebSocketData(WebSocketDataType::LEAVE_LOBBY_REQUEST); });
}

// ---- What it shows

void LobbyPanel::SetData(bool isReconnection)
{
    const LobbyData* lobby = AppMatches::Instance()->GetLobbyData();
    if (!lobby)
        return;
    Refresh();
    mChat->SetData(*lobby);
    InviteOthers();
    if (!isReconnection && mPlayers->AmIOwner() && lobby->players.size() == 1)
        mInvitation = Tween::Delay(this, INVITATION_AFTER, [] { CreatePopup<InviteFriendsPanel>(true)->Show(); });
}

void LobbyPanel::Refresh()
{
    const LobbyData* lobby = AppMatches::Instance()->GetLobbyData();
    if (!lobby)             // null while the player is away
        return;
    mPlayers->SetData(*lobby);
    btnStart.SetActive(mPlayers->AmIOwner());
    btnInviteFriend.SetActive(mPlayers->AmIOwner() && !mPlayers->IsFull());
}

// Invites the player for whose sake this lobby was opened, if there is one.
void LobbyPanel::InviteOthers()
{
    if (const auto other = std::exchange(AppMatches::Instance()->LobbyInvitedFriend, std::nullopt)) {
        InviteFriendsRequest request;
        request.uids = {other->uid};
        SendWebSocketData(request);
    }
}

void LobbyPanel::Show(double time)
{
    BaseController::Show(time);
    const AppMatches* matches = AppMatches::Instance();
    if (matches->GetLobbyData() && matches->GetLobbyData()->appState == AppState::IN_PLAY && !matches->GetMatchData())
        AlertPopup::ShowMessage(GetString(Strings::LOBBY_MATCH_ALREADY_STARTED_ALERT));
}

void LobbyPanel::OnAdviceCategoryClicked(int categoryId)
{
    SuggestCategoryRequest request;
    request.id = categoryId;
    SendWebSocketData(request);
}

// ---- Messages and events

void LobbyPanel::OnEventReceive(int e, const QVariantList& datas)
{
    BaseController::OnEventReceive(e, datas);
    if (e == AppEvents::LOBBY_DATA_CHANGED_EVENT)
        Refresh();
    GameSceneController::FRIENDLY_MATCH_CREATED_EVENT.On(e, datas, [this](FriendlyBetType bet, int categoryId) { CountDown(bet, categoryId); });
}

void LobbyPanel::CountDown(FriendlyBetType bet, int categoryId)
{
    Tween::Cancel(mInvitation);
    mChat->AddCountdown(bet, categoryId);
    Tween::Cancel(mCountdown);
    mCountdown = Tween::Delay(this, COUNTDOWN, [this] {
        mChat->AddWaitingForReady();
        SendEvent(LOBBY_MATCH_CREATED_ANIMATION_ENDED_EVENT);
    });
}

void LobbyPanel::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data)
{
    BaseController::OnWebSocketDataReceive(dataType, data);
    if (dataType == WebSocketDataType::LEAVE_LOBBY_RESPONSE)
        StartScene(Scenes::MAIN, true);
}

void LobbyPanel::OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error)
{
    BaseController::OnWebSocketErrorDataReceived(data, dataType, error);
    if (dataType == WebSocketDataType::START_LOBBY_MATCH_RESPONSE && error == "not_enough_users")
        AlertPopup::ShowMessage(GetString(Strings::LOBBY_NOT_ENOUGH_USERS));
}

QML_CLASS(LobbyPanel)
#include "moc_LobbyPanel.cpp"
