#include "engagement/QodRewardsPanel.h"
#include "app/AnalyticsManager.h"
#include "app/App.h"
#include "core/Constants.h"
#include "core/Extension.h"
#include "core/SoundManager.h"
#include "core/Strings.h"
#include "engagement/QodQuestionPanel.h"
#include "engine/Clock.h"
#include "engine/QmlClass.h"
#include "mainscene/GoToEvents.h"
#include "protocol/WebSocketDataType.h"
#include "ui/AlertPopup.h"
#include "ui/Burst.h"
#include "ui/IndicatorLayout.h"

namespace {
constexpr double QUIET = 0.05;                  // the volume of the music while this screen is open
QPointer<QodRewardsPanel> sOpen;

const QList<Reward>& GetRewards() { return AppConfig::Instance()->GetParams().qod_rewards; }
const QodData& GetData() { return AppMatches::Instance()->GetQodData(); }
bool IsOver(const QodData& data) { return data.played_count > 0 && data.played_count >= data.question_count; }
}

void QodRewardsPanel::Open()
{
    if (sOpen && !sOpen->IsDestroyed())
        return;
    if (GetRewards().isEmpty()) {
        AlertPopup::ShowMessage(GetString(Strings::QOD_CANNOT_GET_QUESTION));
        return;
    }
    sOpen = Create()->SetCancelable(true);
    sOpen->Show();
}

void QodRewardsPanel::OnAwake()
{
    Panel::OnAwake();
    txtTitle.SetColoredText(QodQuestionPanel::GetTitleText());
    SoundManager::Instance()->SetLoopVolume(QUIET);
    SendWebSocketData(WebSocketDataType::GET_QOD_DATA_REQUEST);
    Tween::Delay(this, 1, [] { AnalyticsManager::Instance()->PanelOpen("qod_panel_open"); });
}

void QodRewardsPanel::SetListeners()
{
    Panel::SetListeners();
    mHeaderLayout->AddListener(this);
    WhenClicked(btnPlay, [this] { AskForQuestion(); });
    WhenClicked(btnTicketPlay, [this] { BuyQuestion(); });
    WhenClicked(btnClaim, [this] { ClaimReward(); });
    WhenClicked(btnClose, [this] { Hide(); });
}

void QodRewardsPanel::PrepareUi()
{
    Panel::PrepareUi();
    mHeaderLayout->ShowMine();
    mHeaderLayout->SetLeftContainer(true);
    Refresh();
}

// During the countdown to a question, the back key only stops the countdown.
void QodRewardsPanel::Hide(bool willItBeDestroyed)
{
    if (mState == OPENING) {
        mHasLeft = true;
        Refresh();
        return;
    }
    if (mState == ASKING)
        IndicatorLayout::HideIndicator();
    mState = LEAVING;
    sOpen.clear();
    SendWebSocketData(WebSocketDataType::GET_QOD_DATA_REQUEST);         // the answer refreshes the home page and the events page
    Panel::Hide(willItBeDestroyed);
}

void QodRewardsPanel::HideImmediately(bool willItBeDestroyed)
{
    if (mState != LEAVING)          // the player goes elsewhere during the countdown, which Hide() has only stopped
        Hide(willItBeDestroyed);
    Panel::HideImmediately(willItBeDestroyed);
}

void QodRewardsPanel::OnDestroyed()
{
    if (SoundManager::Instance())
        SoundManager::Instance()->SetLoopVolume(Audio::MAIN_LOOP.volume);
    if (App::Instance())
        App::Instance()->owedClaims.Release(WebSocketDataType::QUESTION_OF_THE_DAY_CLAIM_REWARD_REQUEST);
    Panel::OnDestroyed();
}

void QodRewardsPanel::OnEventReceive(int e, const QVariantList& datas)
{
    Panel::OnEventReceive(e, datas);
    if (e == GoToEvents::GO_TO_SHOP_EVENT)
        Hide();
    QodQuestionPanel::QOD_ANSWERED_EVENT.On(e, datas, [this](bool isTrue, int rewardIndex) { HandleQuestionReturn(isTrue, rewardIndex); });
    if (e == QodQuestionPanel::QOD_LEFT_EVENT) {
        mQodQuestionPanel.clear();
        mHasLeft = true;
        Refresh();
        if (mIsAnswerOnItsWay) {
            mState = ANSWERING;
            ShowButton({});
        }
    }
}

void QodRewardsPanel::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data)
{
    Panel::OnWebSocketDataReceive(dataType, data);
    if (dataType == WebSocketDataType::GET_QOD_DATA_RESPONSE) {
        const QodData& now = GetData();
        if (mState == READY && (now.played_count != mShown.played_count || now.question_count != mShown.question_count || now.remaning_qod != mShown.remaning_qod || mShown.IsOld() != now.IsOld()))
            Refresh();
    } else if (dataType == WebSocketDataType::LOGIN_INFO_RESPONSE) {
        if (mState == ASKING)
            AskAgain();
    } else if (const auto reply = As<QuestionOfTheDayResponse>(data)) {
        if (mState == ASKING || mState == READY)
            OnQuestion(*reply);
    } else if (const auto reply = As<QuestionOfTheDayAnswerResponse>(data)) {
        mIsAnswerOnItsWay = false;
        if (!reply->isTrue)
            App::Instance()->owedClaims.Drop(WebSocketDataType::QUESTION_OF_THE_DAY_CLAIM_REWARD_REQUEST);
        if (mState == ANSWERING && !mQodQuestionPanel)
            HandleQuestionReturn(reply->isTrue, reply->GetRewardIndex());
    } else if (dataType == WebSocketDataType::QUESTION_OF_THE_DAY_CLAIM_REWARD_RESPONSE) {
        mGain = App::Instance()->GetLastGain();
        if (mState == PICKING)
            mUnseen.emplace(mGain);
    }
}

void QodRewardsPanel::OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error)
{
    Panel::OnWebSocketErrorDataReceived(data, dataType, error);
    if (error == Connection::NOT_SIGNED_IN)
        return;
    if (dataType == WebSocketDataType::QUESTION_OF_THE_DAY_RESPONSE && mState == ASKING) {
        OnNoQuestion();
    } else if (dataType == WebSocketDataType::QUESTION_OF_THE_DAY_ANSWER_REQUEST) {
        mIsAnswerOnItsWay = false;
        App::Instance()->owedClaims.Drop(WebSocketDataType::QUESTION_OF_THE_DAY_CLAIM_REWARD_REQUEST);
        if (mState == ANSWERING && !mQodQuestionPanel)
            HandleQuestionReturn(false, 0);
    }
}

// ---- Between two questions

// Goes on with an open question at once, unless the player has just left it.
void QodRewardsPanel::Refresh()
{
    ResetUI();
    ResetCards();
    if (GetData().GetSecondsOpen() > 0 && !mHasLeft)
        AskForQuestion();
    else
        OpeningAnim();
}

void QodRewardsPanel::ResetUI()
{
    mState = READY;
    mShown = GetData();
    mUnseen.reset();
    StopCountDown();
    for (const View& view : {mButtonsContainer, mTitleContainer, View(txtDesc), cardsContainer}) {
        Tween::CancelAll(view.Item());
        view.SetScale(1);
    }
    for (const View& view : {mButtonsContainer, mTitleContainer, View(txtDesc)})
        view.SetLocalPosition({});
    const bool isOpen = mShown.GetSecondsOpen() > 0, isPaid = !isOpen && mShown.played_count > 0;
    mHeaderLayout.SetActive(true);
    btnClose.SetActive(true);
    ShowButton(mShown.IsOld() ? Button() : !isPaid ? btnPlay : IsOver(mShown) ? Button() : btnTicketPlay);
    txtFreeTimer.SetActive(isPaid);
    txtFreeTimer.SetText(GetString(Strings::QOD_NEXT_TIMER, Constants::SetRemainingTimeText(Clock::FromServer(mShown.next_qod)).trimmed()));
    txtDesc.SetText(GetString(isPaid && IsOver(mShown) ? Strings::QOD_BYE_FOR_NOW : Strings::QOD_DESC));
    txtTicketPlayAmount.SetText(Extension::ToVXUpper(GetString(Strings::PLAY)) + "  " + QString::number(AppConfig::Instance()->GetParams().qod_ticket_cost));
    txtUsageCountLeft.SetText(QString::number(mShown.question_count - mShown.played_count));
    if (mShown.closes_at > 0)                   // asks the server again when the open question has closed
        mNextStep = Tween::Delay(this, qMax(0.0, mShown.closes_at - Clock::GetServerTime()) + 1, [] { SendWebSocketData(WebSocketDataType::GET_QOD_DATA_REQUEST); });
}

// Shows only this one of the three buttons; none if `button` is empty.
void QodRewardsPanel::ShowButton(const Button& button)
{
    for (const Button& other : {btnPlay, btnTicketPlay, btnClaim})
        other.SetActive(other == button);
}

void QodRewardsPanel::ResetCards()
{
    mRewardCards = QodRewardCardLayout::Deal(mCardSlots, GetRewards(), this);
    mSelectedCard = nullptr;
}

// Shows the cards large. Two seconds later StepBack() makes them smaller, and the button stands out.
void QodRewardsPanel::OpeningAnim()
{
    for (const auto& card : mRewardCards)
        card->SetVisibleImmediately(false);
    cardsContainer.SetScale(0);
    Tween::Scale(cardsContainer, 1, 0.5).Ease(QEasingCurve::OutQuart).OnComplete([this] {
        for (int i = 0; i < mRewardCards.size(); ++i)
            mRewardCards[i]->SetVisible(true, i * 0.1);
    });
    Tween::Delay(cardsContainer.Item(), 2, [this] { StepBack(); });
}

void QodRewardsPanel::StepBack()
{
    Tween::Scale(cardsContainer, 0.6, 0.3);
    Tween::MoveY(mButtonsContainer, 70, 0.3);
    Tween::MoveY(mTitleContainer, -150, 0.3);
    Tween::Scale(mTitleContainer, 1.2, 0.3);
    Tween::MoveY(txtDesc, -175, 0.3);
}

// ---- After the answer: the pick of a card

void QodRewardsPanel::HandleQuestionReturn(bool isTrue, int rewardIndex)
{
    if (mState != ANSWERING)
        return;
    mQodQuestionPanel.clear();
    mHasLeft = false;
    QodData data = GetData();
    data.remaning_qod = false;
    data.remaning_ttl = 0;
    data.closes_at = 0;
    data.played_count = qMax(data.played_count, mNumber);       // GET_QOD_DATA_RESPONSE may have counted this question already
    AppMatches::Instance()->SetQodData(data);
    ResetUI();
    ResetCards();
    if (!isTrue) {
        if (!IsOver(data))
            txtDesc.SetText(GetString(Strings::QOD_FAILED));
        OpeningAnim();
        return;
    }
    mState = PICKING;
    mSelectedRewardIndex = rewardIndex;
    mHeaderLayout.SetActive(false);
    btnClose.SetActive(false);
    txtFreeTimer.SetActive(false);
    ShowButton({});
    txtDesc.SetText(GetString(Strings::QOD_SELECT_BOX));
    Tween::Delay(this, 1, [this] { QodRewardCardLayout::Shuffle(mRewardCards, cardsContainer); });
}

void QodRewardsPanel::OnRewardCardSelected(QodRewardCardLayout* cardLayout)
{
    mSelectedCard = cardLayout;
    QodRewardCardLayout::SetPick(mRewardCards, cardLayout, GetRewards(), mSelectedRewardIndex);
    ShowButton(btnClaim);
    mButtonsContainer.SetScale(0);
    Tween::Scale(mButtonsContainer, 1, 0.5).Ease(QEasingCurve::OutBack);
    Burst::Play(View(this), View(cardLayout).WorldPosition());
    App::Instance()->owedClaims.Release(WebSocketDataType::QUESTION_OF_THE_DAY_CLAIM_REWARD_REQUEST);
}

void QodRewardsPanel::ClaimReward()
{
    ShowButton({});
    QodRewardCardLayout::Collect(mRewardCards, mSelectedCard);
    Tween::Delay(this, 1, [this] {
        if (mUnseen)
            SendEvent(App::ANIMATE_HEADER_WITH_ANIM_EVENT, mGain);
        mUnseen.reset();
    });
    Tween::Delay(this, 3.5, [this] { Refresh(); });
}

QML_CLASS(QodRewardsPanel)
#include "moc_QodRewardsPanel.cpp"
