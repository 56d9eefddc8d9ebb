#pragma once
#include "core/BaseController.h"
#include "engine/Tween.h"
#include <QEasingCurve>

class OpponentProfileVersusLayout;
struct Player;

// Shows the player and his rival before a duel, or a search until the rival is found. It lies above all scenes: the versus scene opens
// behind it, and then hides it.
class VersusOpponentSearchPanel : public BaseController
{
    Q_OBJECT
    QML_ELEMENT

public:
    inline static const Event<> OPPONENT_SEARCH_PANEL_CLOSED_EVENT;         // only when a new duel has begun
    inline static QPointer<VersusOpponentSearchPanel> sInstance;            // the open panel; null: none

    static VersusOpponentSearchPanel* Create();                             // returns the open panel, if there is one

    void SetOpponent(const Player& opp);
    // For a duel that is there already: it opens when the player presses btnStart.
    void SetContinueWithStartButton(std::function<void()> onStart, std::function<void()> onCancel);
    void Hide(bool willItBeDestroyed = true) override;

    void OnEventReceive(int e, const QVariantList& datas) override;

protected:
    void OnAwake() override;
    void OnStart() override;
    void OnBackPressed() override;
    void OnWebSocketDisconnect() override;
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;

private:
    void StartingAnim();
    void MoveParts(double from, double to, QEasingCurve::Type curve, std::function<void()> onComplete);
    bool HasNewMatch() const;
    void CheckOpponent();
    void CheckReadyToStartGame();
    void HideWithoutMatch();

    Button btnCancel{this, "btnCancel"};
    Button btnStart{this, "btnStart"};
    View goButtons{this, "goButtons"};
    View goTopPart{this, "goTopPart"};
    View goBottomPart{this, "goBottomPart"};
    View goParticles{this, "goParticles"};
    Widget<OpponentProfileVersusLayout> myProfileLayout{this, "myProfileLayout"};
    Widget<OpponentProfileVersusLayout> opponentProfileLayout{this, "opponentProfileLayout"};

    int mMatchBefore = 0;                       // id of the duel that was open before: the panel waits for another one
    TweenId mMove = 0;
    bool mIsAnimationCompleted = false;         // the panel has come in, and the versus scene hasn't been started yet
    bool mIsOppSet = false;
    bool mIsWaitingContinueBtn = false;
    bool mIsPageCancelled = false;
    bool mIsClosing = false;
};
