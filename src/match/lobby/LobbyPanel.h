#pragma once
#include "core/BaseController.h"
#include "engine/Tween.h"
#include "match/lobby/IAdvicePopupEvent.h"

class LobbyChatLayout;
class LobbyPlayersLayout;

// The screen of a private lobby: who is there, what they say, and the owner's ways to invite and to start. The game scene's
// controller shows it; the panels of a match open over it.
class LobbyPanel : public BaseController, public IAdvicePopupEvent
{
    Q_OBJECT
    QML_ELEMENT

public:
    inline static const Event<> LOBBY_MATCH_CREATED_ANIMATION_ENDED_EVENT;          // the countdown is over: the match can begin

    void SetData(bool isReconnection);          // fills the screen from AppMatches::GetLobbyData()
    void Show(double time = 0.5) override;
    static void AskToLeave();
    void OnAdviceCategoryClicked(int categoryId) override;

protected:
    void SetListeners() override;
    void OnEventReceive(int e, const QVariantList& datas) override;
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;
    void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error) override;

private:
    void Refresh();
    void InviteOthers();
    void CountDown(FriendlyBetType bet, int categoryId);

    Widget<LobbyPlayersLayout> mPlayers{this, "mPlayers"};
    Widget<LobbyChatLayout> mChat{this, "mChat"};
    Button btnBack{this, "btnBack"};
    Button btnInviteFriend{this, "btnInviteFriend"};
    Button btnStart{this, "btnStart"};
    TweenId mInvitation = 0;                    // waits to open the list of friends
    TweenId mCountdown = 0;                     // waits for the match to begin
};
