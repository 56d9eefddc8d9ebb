#include "economy/DailyChestPopup.h"
#include "app/AnalyticsManager.h"
#include "app/App.h"
#include "core/Constants.h"
#include "core/Strings.h"
#include "economy/RewardCardLayout.h"
#include "economy/RewardChestLayout.h"
#include "engine/QmlClass.h"
#include "protocol/EconomyMessages.h"
#include "protocol/WebSocketDataType.h"

namespace {
constexpr double OPEN_FOR = 5;                  // seconds until the next chest takes the place of an open one
constexpr double RISE = 240;                    // how far the card comes up out of the chest
}

void DailyChestPopup::SetListeners()
{
    Popup::SetListeners();
    WhenClicked(btnClaim, [this] { ClaimClicked(); });
}

void DailyChestPopup::PrepareUi()
{
    Popup::PrepareUi();
    const auto showTime = [this] { txtRemTime.SetText(Constants::GetRemainingHoursMinutesTillMidnight()); };
    showTime();
    Tween::Repeat(this, 1, showTime);
    RefreshUI();
}

void DailyChestPopup::OnStart()
{
    Popup::OnStart();
    AnalyticsManager::Instance()->PanelOpen("daily_chest_popup_open");
    Tween::Rotate(imgLight, -360, 30).Loop();
}

// ---- What it shows

void DailyChestPopup::RefreshUI()
{
    mState = IDLE;
    mProgress = DailyChestProgress::Get();
    SetOpen(false);
    SetClaimable(false);
    txtDescription.SetText(GetString(Strings::DAILY_CHEST_POPUP_DESC));
    CreateChestLayouts();
    StartingAnimation();
}

void DailyChestPopup::CreateChestLayouts()
{
    for (const View& chest : miniChestParent.Children())
        chest.Destroy();
    const QList<int> scores = App::Instance()->GetParams().DailyChestScores();
    const QList<Reward>& rewards = App::Instance()->GetMyUser().daily_chest.rewards;
    const double width = miniChestParent.GetWidth();
    for (int i = 0; i < scores.size(); ++i) {
        RewardChestLayout* chest = RewardChestLayout::Create(miniChestParent);
        View(chest).SetLocalPosition({width * (double(i) / qMax(1, mProgress.steps - 1) - 0.5), 0});
        const bool isClaimed = i < mProgress.claims, isClaimable = i == mProgress.claims && mProgress.IsClaimable();
        chest->SetData(isClaimed ? ChestRewardLockState::CLAIMED : isClaimable ? ChestRewardLockState::CLAIMABLE : ChestRewardLockState::LOCKED, scores[i]);
        if (isClaimed && i < rewards.size())
            chest->SetReward(rewards[i]);
    }
}

// The score and its two bars rise from 0 to where they are.
void DailyChestPopup::StartingAnimation()
{
    const double fill = mProgress.IsOver() || mProgress.next <= 0 ? 1 : qMin(1.0, double(mProgress.score) / mProgress.next);
    const double bar = qMin(1.0, double(mProgress.claims) / qMax(1, mProgress.steps - 1));
    txtScore.SetColor(Qt::white);
    Tween::Cancel(mAnimation);
    mAnimation = Tween::Value(this, 0, 1, 0.5).Ease(QEasingCurve::OutCubic)
        .OnUpdate([this, fill, bar](double part) {
            imgCurrentProgress.SetFillAmount(fill * part);
            rtDailyProgress.SetValue(bar * part);
            txtScore.SetText(mProgress.IsOver() ? QString() : QString("%1 / %2").arg(int(qMin(mProgress.score, mProgress.next) * part)).arg(mProgress.next));
        })
        .OnComplete([this] {
            ShowState();
            Tween::Scale(imgChest, 0.25, 0.2).OnComplete([this] { Tween::Scale(imgChest, 1, 0.25).Ease(QEasingCurve::OutBounce); });
        });
}

void DailyChestPopup::ShowState()
{
    SetClaimable(mProgress.IsClaimable());
    if (!mProgress.IsOver())
        return;
    txtScore.SetText(GetString(Strings::CLAIMED));
    txtScore.SetColor(Constants::BASE_YELLOW_COLOR);
    txtDescription.SetText(GetString(Strings::DAILY_CHEST_POPUP_DESC_CLAIMED_TODAY));
}

void DailyChestPopup::SetClaimable(bool isClaimable)
{
    btnClaim.SetActive(isClaimable);
    txtDescription.SetActive(!isClaimable);
    if (isClaimable)
        txtScore.SetColor(Constants::BASE_YELLOW_COLOR);
}

void DailyChestPopup::SetOpen(bool isOpen)
{
    btnBaseClose.SetActive(!isOpen);
    goCurrentChest.SetActive(!isOpen);
    goOpenChest.SetActive(isOpen);
}

// ---- A chest opens

void DailyChestPopup::ClaimClicked()
{
    mState = ASKING;
    SetClaimable(false);
    Tween::Value(this, 0, 12, 0.5).Ease(Tween::Shake()).OnUpdate([this](double angle) { imgChest.SetRotation(angle); });
    SendWebSocketData(WebSocketDataType::CLAIM_DAILY_CHEST_REQUEST);
}

void DailyChestPopup::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data)
{
    Popup::OnWebSocketDataReceive(dataType, data);
    const auto reply = As<ClaimDailyChestResponse>(data);
    if (!reply || mState == OPENING)
        return;
    if (reply->reward.content_type == VXContentType::NONE)
        RefreshUI();
    else
        ClaimAnim(reply->reward);
}

void DailyChestPopup::ClaimAnim(const Reward& reward)
{
    mState = OPENING;
    Tween::Cancel(mAnimation);
    SetClaimable(false);
    SetOpen(true);
    rewardCardLayout->SetData(reward);
    rewardCardLayout->SetVisible(true);
    const QPointF place = rewardCardLayout.LocalPosition();
    rewardCardLayout.SetLocalPosition(place - QPointF(0, RISE));
    rewardCardLayout.SetScale(0.4);
    Tween::Move(rewardCardLayout, place, 0.5).Ease(QEasingCurve::OutBack);
    Tween::Scale(rewardCardLayout, 1, 0.5).Ease(QEasingCurve::OutBack);
    Tween::Delay(this, OPEN_FOR, [this] { RefreshUI(); });
}

// A refusal carries the right state of the chests, and App has put it into the record already.
void DailyChestPopup::OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error)
{
    Popup::OnWebSocketErrorDataReceived(data, dataType, error);
    if (dataType == WebSocketDataType::CLAIM_DAILY_CHEST_RESPONSE && mState == ASKING)
        RefreshUI();
}

// The answer was lost with the old connection. The record, which App reads again, tells whether the chest was opened.
void DailyChestPopup::OnWebSocketConnect()
{
    if (mState != ASKING)
        return;
    mState = IDLE;
    mProgress = {};
}

void DailyChestPopup::OnEventReceive(int e, const QVariantList& datas)
{
    Popup::OnEventReceive(e, datas);
    if (e == App::USER_DATA_CHANGED_EVENT && mState == IDLE && mProgress != DailyChestProgress::Get())
        RefreshUI();
}

QML_CLASS(DailyChestPopup)
#include "moc_DailyChestPopup.cpp"
