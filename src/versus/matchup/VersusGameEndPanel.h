#pragma once
#include "core/Panel.h"
#include "economy/MainHeaderLayout.h"
#include "protocol/VersusMatchData.h"

class UnseenGain;
class VersusGameEndPlayerLayoutNew;

// The result of the open duel: who has won, what the player has gained or lost, and buttons for what comes next.
class VersusGameEndPanel : public Panel<VersusGameEndPanel>
{
    Q_OBJECT
    QML_ELEMENT

public:
    inline static QPointer<VersusGameEndPanel> sInstance;           // the open panel; null: none

    static void Open(bool isNeedShowRewardsAnim);                   // does nothing while a result is open, or before the duel is over

    // With the animation, for a duel that has just ended, the gains fly into the header.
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
    ViewList<Widget<VersusGameEndPlayerLayoutNew>> mVersusGameEndPlayersLayout{this, "mVersusGameEndPlayersLayout"};       // player and rival
    Label txtCoinReward{this, "txtCoinReward"};
    Label txtTrophyReward{this, "txtTrophyReward"};
    Button btnMainPage{this, "btnMainPage"};
    Button btnRematch{this, "btnRematch"};
    Button btnChat{this, "btnChat"};
    Button btnInfo{this, "btnInfo"};
    View goRematchSent{this, "goRematchSent"};
    Button btnGoToActiveMatch{this, "btnGoToActiveMatch"};          // replaces btnRematch when the rival has accepted
    Widget<MainHeaderLayout> mMainHeaderLayout{this, "mMainHeaderLayout"};

    VersusGameEndSummary mVersusGameEndSummary;
    VersusGameEndType mEndType = VersusGameEndType::NORMAL;
    int mRematchId = 0;
    std::shared_ptr<UnseenGain> mUnseenGain;    // keeps the gains out of the header until they are played
    QPointer<TooltipPopup> mTooltip;
};
