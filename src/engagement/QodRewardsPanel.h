#pragma once
#include "app/UnseenGain.h"
#include "core/Panel.h"
#include "economy/MainHeaderLayout.h"
#include "engagement/QodRewardCardLayout.h"
#include "engine/Tween.h"
#include "protocol/QodMessages.h"

class QodQuestionPanel;

// The screen of the question of the day: the rewards that it can bring, the way to the question, and afterwards the cards from
// which the player picks. From a right answer on a card is his, however the screen ends.
class QodRewardsPanel : public Panel<QodRewardsPanel>, public IQodRewardCardHandler
{
    Q_OBJECT
    QML_ELEMENT

public:
    static void Open();                         // once

    void Hide(bool willItBeDestroyed = true) override;
    void OnRewardCardSelected(QodRewardCardLayout* cardLayout) override;
    void OnEventReceive(int e, const QVariantList& datas) override;

protected:
    void OnAwake() override;
    void SetListeners() override;
    void PrepareUi() override;
    void OnDestroyed() override;
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;
    void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error) override;

private:
    // ---- Between two questions
    void Refresh();
    void ResetUI();
    void ResetCards();
    void OpeningAnim();
    void StepBack();
    void ShowButton(const Button& button);

    // ---- The way to a question (QodOpening.cpp)
    void BuyQuestion();
    void AskForQuestion();
    void SendQuestionRequest();
    void AskAgain();
    void OnQuestion(const QuestionOfTheDayResponse& reply);
    void GoToQuestionAnim(double seconds);
    void ShowCountDown(double left, double seconds);
    void StopCountDown();
    void ShowQuestion(const QuestionOfTheDayResponse& reply);
    void SendAnswer(int id, int option);
    void OnNoQuestion();

    // ---- The pick
    void HandleQuestionReturn(bool isTrue, int rewardIndex);
    void ClaimReward();

    Widget<MainHeaderLayout> mHeaderLayout{this, "mHeaderLayout"};
    View mTitleContainer{this, "mTitleContainer"};
    Label txtTitle{this, "txtTitle"};
    Label txtDesc{this, "txtDesc"};
    Label txtFreeTimer{this, "txtFreeTimer"};
    View mButtonsContainer{this, "mButtonsContainer"};
    Button btnPlay{this, "btnPlay"};
    Button btnTicketPlay{this, "btnTicketPlay"};
    Button btnClaim{this, "btnClaim"};
    Button btnClose{this, "btnClose"};
    Label txtTicketPlayAmount{this, "txtTicketPlayAmount"};
    Label txtUsageCountLeft{this, "txtUsageCountLeft"};
    View cardsContainer{this, "cardsContainer"};
    ViewList<Widget<QodRewardCardLayout>> mCardSlots{this, "mRewardCard"};
    View midPoint{this, "midPoint"};
    View mStartingCountDownContainer{this, "mStartingCountDownContainer"};
    View mStartingCountDownInner{this, "mStartingCountDownInner"};
    Image imgStartingCountDownFill{this, "imgStartingCountDownFill"};
    Label txtStartingCountDown{this, "txtStartingCountDown"};

    enum { READY, ASKING, OPENING, ANSWERING, PICKING, LEAVING } mState = READY;
    QodData mShown;                             // as the screen was laid out
    QodRewardCardLayout::Cards mRewardCards;    // the slots in use
    QodRewardCardLayout* mSelectedCard = nullptr;
    QPointer<QodQuestionPanel> mQodQuestionPanel;
    std::optional<UnseenGain> mUnseen;
    DeltaCurrencyData mGain;
    int mSelectedRewardIndex = 0;               // the server's draw
    int mNumber = 0;                            // of the question among those of the day
    TweenId mNextStep = 0;                      // of those that wait while the player can go on
    double mAskAgainUntil = 0;                  // server time; asked again after it, the server would open the next question, for tickets
    bool mHasLeft = false;                      // the open question, which waits for him
    bool mIsAnswerOnItsWay = false;
};
