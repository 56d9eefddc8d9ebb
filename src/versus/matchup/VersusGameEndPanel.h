#pragma once
#include "core/Panel.h"
#include "economy/MainHeaderLayout.h"
#include "protocol/VersusMatchData.h"

class UnseenGain;
class VersusGameEndPlayerLayoutNew;

// The result of the duel that is open: who has won, what it has brought, and the way to the next one.
class VersusGameEndPanel : public Panel<VersusGameEndPanel>
{
    Q_OBJECT
    QML_ELEMENT

public:
    inline static QPointer<VersusGameEndPanel> sInstance;           // while one is there

    static void Open(bool isNeedShowRewardsAnim);                   // for the duel that is open; does nothing while one is there

    // With the animation, for a duel that has just ended, the balances change before the player's eyes.
    void SetData(const VersusGameEndSummary& versusGameEndSummary, bool showDeltaCurrencyAnimation, VersusGameEndType versusGameEndType);

    void Hide(bool willItBeDestroyed = true) override;

protected:
    void OnAwake() override;
    void SetListeners() override;
    void OnStart() override;
    void OnEventReceive(int e, const QVariantList& datas) override;

private:
    void RefreshLayout(bool showDeltaCurrencyAnimation);
    void ShowDeltaCurrencyAnim();
    void SetRematchSent(bool isSent);
    void ShowInfo();
    void GoHome();

    View goWinResultTextContainer{this, "goWinResultTextContainer"};
    View goLoseResultTextContainer{this, "goLoseResultTextContainer"};
    View goDrawResultTextContainer{this, "goDrawResultTextContainer"};
    ViewList<Widget<VersusGameEndPlayerLayoutNew>> mVersusGameEndPlayersLayout{this, "mVersusGameEndPlayersLayout"};       // the player's own and his rival's
    Label txtCoinReward{this, "txtCoinReward"};
    Label txtTrophyReward{this, "txtTrophyReward"};
    Button btnMainPage{this, "btnMainPage"};
    Button btnRematch{this, "btnRematch"};
    Button btnChat{this, "btnChat"};
    Button btnInfo{this, "btnInfo"};
    View goRematchSent{this, "goRematchSent"};
    Button btnGoToActiveMatch{this, "btnGoToActiveMatch"};          // in its place, when the rival has accepted
    Widget<MainHeaderLayout> mMainHeaderLayout{this, "mMainHeaderLayout"};

    VersusGameEndSummary mVersusGameEndSummary;
    VersusGameEndType mEndType = VersusGameEndType::NORMAL;
    int mRematchId = 0;
    std::shared_ptr<UnseenGain> mUnseenGain;    // until it is shown
    QPointer<TooltipPopup> mTooltip;
};
