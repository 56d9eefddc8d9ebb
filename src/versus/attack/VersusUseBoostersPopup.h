#pragma once
#include "boosters/BoosterPrice.h"
#include "boosters/VersusAutoBoosterLayout.h"
#include "core/Popup.h"
#include "engine/Tween.h"
#include "protocol/VersusChatData.h"

class VersusBoosterLayout;
class VersusUseBoosterRoundItemLayout;

// The attack of a duel's round: the player puts obstacles on the questions that the rival answers next. Nothing is paid before the
// server has accepted the whole attack; until then the popup only shows the balances that would be left.
//
//     BaseLayout::CreatePopup<VersusUseBoostersPopup>(false, board);
class VersusUseBoostersPopup : public Popup<VersusUseBoostersPopup, BaseSheet>, public IBoosterEvent, public VersusAutoBoosterLayout::IVersusAutoBoosterEvent
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(int questionCount READ GetQuestionCount CONSTANT)       // the template makes a card for each question

public:
    inline static const Event<VersusChatData> VERSUS_MY_ATTACK_MESSAGE_EVENT;       // the attack is made; the chats show this line about it

    VersusUseBoostersPopup* SetCancelable(bool isCancelable) { return BaseSheet::SetCancelable<VersusUseBoostersPopup>(isCancelable); }

protected:
    void SetListeners() override;
    void PrepareUi() override;
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;
    void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error) override;
    void OnEventReceive(int e, const QVariantList& datas) override;

private:
    static int GetQuestionCount();
    void ShowTutorial(int step);
    void ResetLayout();
    void PrepareBoosters();
    void RefreshBoosters();
    void SelectNextQuestion();

    void OnBoosterClicked(int boosterId, const View& btnBoosterTransform) override;
    void OnAutoBoosterClicked(int boosterId, const View& trAutoBoosterLayout) override;
    void OnSkipButtonClicked();
    void FlyToActiveSlot(int boosterId, const View& from);
    void RefreshBalances();                             // the labels count to the balances that would be left

    void ShowAlertForAllSkipped();
    void SendApplyUsedBoosterRequest(bool isAllEmpty);
    void InsertMyAttackMsg();
    int GetObstacleCount() const;

    ViewList<Widget<VersusUseBoosterRoundItemLayout>> mVersusUseBoosterRoundItemLayouts{this, "mVersusUseBoosterRoundItemLayout"};
    ViewList<Widget<VersusBoosterLayout>> mVersusBoosterLayouts{this, "mVersusBoosterLayout"};
    Widget<VersusAutoBoosterLayout> mVersusAutoBoosterLayout{this, "mVersusAutoBoosterLayout"};
    View rtBoosterButtonsTutoialArea{this, "rtBoosterButtonsTutoialArea"};
    View mFlyingBooster{this, "mFlyingBooster"};
    Button btnSkipBooster{this, "btnSkipBooster"};
    Button btnReset{this, "btnReset"};
    Button btnApply{this, "btnApply"};
    Label txtCoin{this, "txtCoin"};
    Label txtGem{this, "txtGem"};

    Widget<VersusUseBoosterRoundItemLayout> mActiveQuestionItemLayout;      // gets the next obstacle; none when all places are filled
    int mMatchId = 0;
    int mSpentCoinCount = 0, mSpentGemCount = 0;
    int mSimulatedCoinCount = 0, mSimulatedGemCount = 0;                    // the balances that would be left
    std::optional<int> mSentObstacleCount;                                  // obstacles in the attack that waits for the server's answer
    TweenId mAnswerTimer = 0;
};
