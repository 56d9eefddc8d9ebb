#pragma once
#include "app/UnseenGain.h"
#include "core/Panel.h"
#include "economy/MainHeaderLayout.h"
#include "engagement/QodRewardCardLayout.h"
#include "engine/Tween.h"
#include "protocol/QodMessages.h"

class QodQuestionPanel;

// The screen of the question of the day. It shows the possible rewards, leads to the question, and lets the player pick a card after a
// right answer. The card's reward is the player's from the answer on, even if the screen closes before the pick.
class QodRewardsPanel : public Panel<QodRewardsPanel>, public IQodRewardCardHandler, public IMainHeaderEvent
{
    Q_OBJECT
    QML_ELEMENT

public:
    inline static const Event<CurrencyType> HEADER_BUTTON_CLICKED_EVENT;        // the main scene treats it as its own header's plus button

    static void Open();                         // does nothing while this screen is open

    void Hide(bool willItBeDestroyed = true) override;
    void HideImmediately(bool willItBeDestroyed = true) override;
    void OnRewardCardSelected(QodRewardCardLayout* cardLayout) override;
    void OnBuyButtonClicked(CurrencyType currencyType) override { HEADER_BUTTON_CLICKED_EVENT.Send(currencyType); }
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

    // ---- After the answer: the pick of a card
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
    QodData mShown;                             // what the screen shows now; AppMatches may have newer data
    QodRewardCardLayout::Cards mRewardCards;    // the cards of mCardSlots that show a reward
    QodRewardCardLayout* mSelectedCard = nullptr;
    QPointer<QodQuestionPanel> mQodQuestionPanel;
    std::optional<UnseenGain> mUnseen;
    DeltaCurrencyData mGain;
    int mSelectedRewardIndex = 0;               // which of Params::qod_rewards the server has drawn
    int mNumber = 0;                            // the number of the question: 1 for the first of the day
    TweenId mNextStep = 0;                      // the delayed call of the current state; the next state cancels it
    double mAskAgainUntil = 0;                  // server time; a request repeated after it would open the next question, for tickets
    bool mHasLeft = false;                      // the player has left a question that is still open: it doesn't open again by itself
    bool mIsAnswerOnItsWay = false;
};
