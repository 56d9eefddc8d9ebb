#pragma once
#include "boosters/BoosterHints.h"
#include "boosters/BoosterUse.h"
#include "core/BaseController.h"
#include "protocol/UsedBoosters.h"
#include "ui/question/TimerLayout.h"

class BoosterChatPanel;
class BoosterPanelHeaderLayout;
class GameSceneController;
class MatchChatLayout;

// The phase between two questions, in which everybody buys boosters and throws them. The game scene's controller drives it with
// the match's messages; it hears by itself what the players use and say, also while the answers are still being revealed.
class BoosterPanel : public BaseController, public ITimerEvents
{
    Q_OBJECT
    QML_ELEMENT

public:
    inline static const Event<> BOOSTER_SELECTION_TIME_IS_OVER_EVENT;

    void SetData();                             // call it before every phase and every question
    void PrepareForNewGame();
    void PrepareForNextBoosterSelection();
    void PrepareForReconnection();

    QList<UsedBoosterData> usedBoosters;        // in this phase, by anybody
    GameSceneController* mGameSceneController = nullptr;

protected:
    void OnAwake() override;
    void SetListeners() override;
    void OnStart() override;
    void OnUpdate() override;
    void OnEventReceive(int e, const QVariantList& datas) override;
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;
    void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error) override;

private:
    void ClearTurn();
    void CountUses();
    void StartTimer();
    void OnTimeIsOver() override { SendEvent(BOOSTER_SELECTION_TIME_IS_OVER_EVENT); }
    void OnPhaseEnded();
    void OnBoosterUsed(const PlayerUsedBoosterResponse& reply);
    void ShowMessage(const struct PlayerSentMatchMessageResponse& message);
    void OpenChat();

    Widget<BoosterPanelHeaderLayout> mHeaderLayout{this, "mHeaderLayout"};
    Widget<TimerLayout> mTimerLayout{this, "mTimerLayout"};
    Widget<BoosterSlotsLayout> mSlots{this, "mSlots"};
    Widget<BoosterPlayersLayout> mPlayers{this, "mPlayers"};
    View myBoosterAnimMidTarget{this, "myBoosterAnimMidTarget"};
    Widget<MatchChatLayout> mChat{this, "mChat"};
    Widget<BoosterChatPanel> mBoosterChatPanel{this, "mBoosterChatPanel"};
    Button btnOpenBoosterChat{this, "btnOpenBoosterChat"};

    std::unique_ptr<BoosterHints> mHints;
    std::unique_ptr<BoosterUse> mUse;
    std::shared_ptr<MatchData> mMatchData;
    bool boosterUsed = false;                   // the player has used a booster in this phase
    bool mIsOpen = false;                       // the booster phase is on the screen
};
