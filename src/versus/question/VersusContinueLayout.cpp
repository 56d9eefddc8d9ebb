#include "versus/question/VersusContinueLayout.h"
#include "app/App.h"
#include "core/PreferenceHelper.h"
#include "engagement/ReminderManager.h"
#include "engine/QmlClass.h"
#include "protocol/WebSocketDataType.h"
#include "ui/IndicatorLayout.h"
#include "versus/question/ExtraLifeButtonsLayout.h"
#include "versus/question/ExtraLifePopup.h"

namespace {
constexpr double EXTRA_LIFE_DELAY = 1;
constexpr double COINS_TIME = 4.5;          // seconds that the coins for a video need to fly into the header
}

void VersusContinueLayout::SetListeners()
{
    BaseController::SetListeners();
    WhenClicked(btnContinue, [this] { OnContinueClick(); });
    mExtraLifeButtons->OnChosen([this](ExtraLifeUseType payment) { Choose(payment); });
}

// ---- What is offered

void VersusContinueLayout::Reset()
{
    Tween::Cancel(mNextStep);
    mIsGoingOn = mIsReplyLost = false;
    mButtonsContainer.SetActive(false);
    if (mExtraLifePopup)
        mExtraLifePopup->Hide();
}

void VersusContinueLayout::Offer()
{
    const auto match = AppVersus::Instance()->GetVersusMatchData();
    if (!match)
        return;
    mMatchId = match->id;
    mIsGoingOn = false;
    const bool isExtraLifeOffered = match->IsMyTurn() && match->vs_state == VersusRoundState::EXTRA_LIFE;
    const bool isExplained = PreferenceHelper::GetBool(PreferenceKey::EXTRA_LIFE_POPUP_SHOWN, false);
    ShowButtons(isExtraLifeOffered && isExplained);
    if (!isExtraLifeOffered || isExplained)
        return;
    PreferenceHelper::SetBool(PreferenceKey::EXTRA_LIFE_POPUP_SHOWN, true);
    mExtraLifePopup = CreatePopup<ExtraLifePopup>(true)->SetData([this](ExtraLifeUseType payment) { Choose(payment); });
    mExtraLifePopup->Show();
}

void VersusContinueLayout::ShowButtons(bool areExtraLivesOffered)
{
    mButtonsContainer.SetActive(true);
    mExtraLifeButtons.SetActive(areExtraLivesOffered);
    mExtraLifeButtons->Refresh();
}

// ---- What is chosen

void VersusContinueLayout::OnContinueClick()
{
    mButtonsContainer.SetActive(false);
    const auto onPromotionClosed = [self = QPointer(this)](bool isRewardEarned) {
        if (!self)
            return;
        if (!isRewardEarned)
            return self->Choose({});
        self->mNextStep = Tween::Delay(self, COINS_TIME, [self] { self->Choose({}); });
    };
    if (!ReminderManager::Instance()->CheckVersusWatchEarnReminder(onPromotionClosed))
        Choose({});
}

void VersusContinueLayout::Choose(std::optional<ExtraLifeUseType> payment)
{
    mButtonsContainer.SetActive(false);
    mPayment = payment;
    mIsGoingOn = true;
    GoOn();
}

void VersusContinueLayout::GoOn()
{
    Tween::Cancel(mNextStep);
    const auto match = AppVersus::Instance()->GetVersusMatchData();
    if (!match || match->id != mMatchId || !match->IsMyTurn() || match->vs_state == VersusRoundState::ATTACK || match->IsMatchFinished())
        return mOnLeave();
    if (match->vs_state == VersusRoundState::EXTRA_LIFE) {
        mNextStep = Tween::Delay(this, EXTRA_LIFE_DELAY, [this] {
            AppVersus::Instance()->SendUseExtraLifeRequest(mMatchId, mPayment.has_value(), mPayment.value_or(ExtraLifeUseType::AD));
            AwaitAnswer();
        });
        return;
    }
    VersusGetNextQuestionRequest request;
    request.id = mMatchId;
    SendWebSocketData(request);
    AwaitAnswer();
}

void VersusContinueLayout::AwaitAnswer()
{
    mNextStep = Tween::Delay(this, IndicatorLayout::PATIENCE, [this] {
        mIsReplyLost = mIsGoingOn;
        if (mIsGoingOn)
            App::Instance()->MakeUpForAnswer();
    });
}

// ---- The server's answers

void VersusContinueLayout::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data)
{
    BaseController::OnWebSocketDataReceive(dataType, data);
    if (dataType == WebSocketDataType::LOGIN_INFO_RESPONSE)
        mIsReplyLost = mIsGoingOn;
    if (dataType != WebSocketDataType::VERSUS_GET_MATCH_RESPONSE)
        return;
    if (std::exchange(mIsReplyLost, false))
        GoOn();
    else if (mButtonsContainer.IsActive())
        Offer();
}

void VersusContinueLayout::OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error)
{
    BaseController::OnWebSocketErrorDataReceived(data, dataType, error);
    if (!mIsGoingOn || (dataType != WebSocketDataType::VERSUS_USE_EXTRA_LIFE_RESPONSE && dataType != WebSocketDataType::VERSUS_GET_NEXT_QUESTION_RESPONSE))
        return;
    Offer();
    if (error == "insufficient_gem")
        ExtraLifeButtonsLayout::OpenShop();
    else
        AppVersus::Instance()->SendGetVersusMatchRequest();     // the duel stands elsewhere than this client believes
}

QML_CLASS(VersusContinueLayout)
#include "moc_VersusContinueLayout.cpp"
