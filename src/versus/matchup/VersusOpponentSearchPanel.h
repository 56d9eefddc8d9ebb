#pragma once
#include "core/BaseController.h"
#include "engine/Tween.h"
#include <QEasingCurve>

class OpponentProfileVersusLayout;
struct Player;

// The player against his rival, above all scenes: the new duel opens behind it, and the versus scene then takes it away. As
// long as there is no rival, his side searches.
class VersusOpponentSearchPanel : public BaseController
{
    Q_OBJECT
    QML_ELEMENT

public:
    inline static const Event<> OPPONENT_SEARCH_PANEL_CLOSED_EVENT;         // unless nothing came of it
    inline static QPointer<VersusOpponentSearchPanel> sInstance;            // while one is there

    static VersusOpponentSearchPanel* Create();                             // the one that is there, if any

    void SetOpponent(const Player& opp);
    // The duel is there already, and opens when the player starts it.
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

    int mMatchBefore = 0;                       // the duel that was open before; another one is waited for
    TweenId mMove = 0;
    bool mIsAnimationCompleted = false;         // and the scene not yet started
    bool mIsOppSet = false;
    bool mIsWaitingContinueBtn = false;
    bool mIsPageCancelled = false;
    bool mIsClosing = false;
};
