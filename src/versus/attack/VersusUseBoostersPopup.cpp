#include "versus/attack/VersusUseBoostersPopup.h"
#include "app/AnalyticsManager.h"
#include "app/App.h"
#include "boosters/VersusBoosterLayout.h"
#include "core/AnimateTextValue.h"
#include "core/Extension.h"
#include "core/PreferenceHelper.h"
#include "core/Strings.h"
#include "engagement/TutorialPanel.h"
#include "engine/Clock.h"
#include "engine/QmlClass.h"
#include "protocol/VersusQuestionMessages.h"
#include "ui/AlertPopup.h"
#include "ui/IndicatorLayout.h"
#include "versus/attack/VersusUseBoosterRoundItemLayout.h"

namespace {
constexpr int BEGINNER_DUELS = 3;
constexpr double OPENING = 0.5, BETWEEN_HINTS = 0.6;

std::shared_ptr<VersusMatchData> Match()
{
    return AppVersus::Instance()->GetVersusMatchData();
}

bool IsMyAttack()
{
    return Match() && Match()->IsMyTurn() && Match()->vs_state == VersusRoundState::ATTACK;
}
}

int VersusUseBoostersPopup::GetQuestionCount()
{
    return qMax(1, AppConfig::Instance()->GetParams().v1_round_question_count);
}

void VersusUseBoostersPopup::SetListeners()
{
    Popup::SetListeners();
    mVersusAutoBoosterLayout->AddListener(this);
    for (const auto& booster : mVersusBoosterLayouts)
        booster->AddListener(this);
    WhenClicked(btnSkipBooster, [this] { OnSkipButtonClicked(); });
    WhenClicked(btnReset, [this] { ResetLayout(); });
    WhenClicked(btnApply, [this] { SendApplyUsedBoosterRequest(false); });
    btnBaseClose.SetOnClick([this] {
        PlaySound(Audio::BUTTON_CLICK);
        ShowAlertForAllSkipped();
    });
}

void VersusUseBoostersPopup::PrepareUi()
{
    Popup::PrepareUi();
    ResetLayout();
    if (App::Instance()->GetMyUser().totalVersusMatch < BEGINNER_DUELS && !PreferenceHelper::GetBool(PreferenceKey::VERSUS_BOOSTER_TUTORIAL_SHOWN, false))
        Tween::Delay(this, OPENING, [this] { ShowTutorial(0); });
}

// Teaches the attack: the player does it once, step by step. He can skip the steps that would cost him something.
void VersusUseBoostersPopup::ShowTutorial(int step)
{
    const struct { TutorialState state; Strings message; View lit, target; } steps[] = {
        {TutorialState::VERSUS_BOOSTER_BUTTONS, Strings::TUTORIAL_VERSUS_BOOSTER_BUTTONS, rtBoosterButtonsTutoialArea, mVersusBoosterLayouts.first()},
        {TutorialState::VERSUS_AUTO_BOOSTER, Strings::TUTORIAL_VERSUS_AUTO_BOOSTER, mVersusAutoBoosterLayout, mVersusAutoBoosterLayout},
        {TutorialState::VERSUS_BOOSTER_SKIP, Strings::TUTORIAL_VERSUS_BOOSTER_SKIP, btnSkipBooster, btnSkipBooster},
        {TutorialState::VERSUS_BOOSTER_ATTACK_BUTTON, Strings::TUTORIAL_VERSUS_BOOSTER_ATTACK_BUTTON, btnApply, btnApply}};
    const int last = int(std::size(steps)) - 1;
    if (step == last) {
        PreferenceHelper::SetBool(PreferenceKey::VERSUS_BOOSTER_TUTORIAL_SHOWN, true);
        if (!btnApply.IsInteractable())
            return;         // the player has chosen no obstacle
    }
    const auto& [state, message, lit, target] = steps[step];
    TutorialData data;
    data.tutorialState = state;
    data.message = GetString(message);
    data.Light(lit);
    if (step > 0) {
        data.PointDownAt(target, TutorialHandAnimation::TAP);
    } else {
        data.PointAt(target, TutorialHandAnimation::TAP);
        data.handPosition = target.WorldPosition();     // in the middle of the booster, as its neighbours are near
    }
    if (step < last)
        data.onComplete = [this, step] { Tween::Delay(this, BETWEEN_HINTS, [this, step] { ShowTutorial(step + 1); }); };
    TutorialPanel::Create(View(this))->SetData(data);
}

// ---- Before the first choice, and after a reset

void VersusUseBoostersPopup::ResetLayout()
{
    mMatchId = Match() ? Match()->id : 0;
    mSpentCoinCount = mSpentGemCount = 0;
    mSimulatedCoinCount = App::Instance()->GetMyUser().coinCount;
    mSimulatedGemCount = App::Instance()->GetMyUser().gemCount;
    for (const auto& [label, count] : {std::pair(txtCoin, mSimulatedCoinCount), std::pair(txtGem, mSimulatedGemCount)}) {
        Tween::CancelAll(label.Item());         // the label may still be counting
        label.SetScale(1);
        label.SetColor(Qt::white);
        label.SetText(Extension::GetCurrencyFormattedValue(count));
    }
    btnReset.SetInteractable(false);
    btnApply.SetInteractable(false);
    for (int i = 0; i < mVersusUseBoosterRoundItemLayouts.size(); ++i)
        mVersusUseBoosterRoundItemLayouts[i]->SetData(Match() ? Match()->GetQuestionCountByQuestionIndexWhenAttack(i) : i + 1);
    SelectNextQuestion();
    PrepareBoosters();
}

// Obstacles that are unlocked with fewer trophies come first.
void VersusUseBoostersPopup::PrepareBoosters()
{
    QList<BoosterData> obstacles = App::Instance()->GetBoostersData().boosters;
    obstacles.removeIf([](const BoosterData& booster) { return !booster.GetBoosterType().IsObstacle(); });
    const auto rank = [](const BoosterData& booster) { return std::pair(booster.BoosterUnlockTrophy(), booster.id); };
    std::sort(obstacles.begin(), obstacles.end(), [rank](const BoosterData& a, const BoosterData& b) { return rank(a) < rank(b); });
    QList<BoosterSlotLayout*> offered;
    for (int i = 0; i < mVersusBoosterLayouts.size(); ++i) {
        const auto& slot = mVersusBoosterLayouts[i];
        slot.SetActive(i < obstacles.size());
        if (i >= obstacles.size())
            continue;
        slot->SetData(mSimulatedCoinCount, mSimulatedGemCount, obstacles[i], [this](int spentCoinAmount, int spentGemAmount) {
            mSpentCoinCount += spentCoinAmount;
            mSpentGemCount += spentGemAmount;
            RefreshBalances();
        });
        offered.append(slot.Get());
    }
    mVersusAutoBoosterLayout->SetData(offered);
    RefreshBoosters();
}

// When all places are filled, the boosters are dimmed, except those that the player can't pay: a tap on them opens the shop.
void VersusUseBoostersPopup::RefreshBoosters()
{
    for (const auto& slot : mVersusBoosterLayouts)
        slot->SetInteractable(mActiveQuestionItemLayout || !slot->IsCanUse());
    mVersusAutoBoosterLayout->SetAllowed(bool(mActiveQuestionItemLayout));
}

void VersusUseBoostersPopup::SelectNextQuestion()
{
    const auto* next = Extension::Find(mVersusUseBoosterRoundItemLayouts, [](const auto& row) { return !row->IsRoundComplete(); });
    mActiveQuestionItemLayout = next ? *next : Widget<VersusUseBoosterRoundItemLayout>();
    if (mActiveQuestionItemLayout)
        mActiveQuestionItemLayout->SetActiveRound(true);
}

// ---- Choosing

void VersusUseBoostersPopup::OnBoosterClicked(int boosterId, const View& btnBoosterTransform)
{
    if (!mActiveQuestionItemLayout)
        return;
    for (const auto& slot : mVersusBoosterLayouts)
        slot->OnBoughtBooster(boosterId);
    FlyToActiveSlot(boosterId, btnBoosterTransform);
    mActiveQuestionItemLayout->SetBooster(boosterId);
    if (mActiveQuestionItemLayout->IsRoundComplete())
        SelectNextQuestion();
    RefreshBoosters();
    PlaySound(Audio::BUTTON_CLICK);
    btnReset.SetInteractable(true);
    btnApply.SetInteractable(true);
}

void VersusUseBoostersPopup::OnAutoBoosterClicked(int boosterId, const View&)
{
    OnBoosterClicked(boosterId, mVersusAutoBoosterLayout->GetBoosterImage());
}

void VersusUseBoostersPopup::FlyToActiveSlot(int boosterId, const View& from)
{
    const Image booster(mFlyingBooster.Clone());
    booster.SetSprite(App::GetBoosterSprite(boosterId));
    booster.SetWorldPosition(from.WorldPosition());
    Tween::MoveWorld(booster, mActiveQuestionItemLayout->GetActiveSlot().WorldPosition(), 0.4)
        .Ease(QEasingCurve::OutQuart)
        .OnComplete([booster, row = mActiveQuestionItemLayout] {
            booster.Destroy();
            row->Dip();
        });
}

// Starts from the present balance, which may have grown in the shop since the last choice.
void VersusUseBoostersPopup::RefreshBalances()
{
    const auto count = [](const Label& label, int& shown, int now) {
        const int before = std::exchange(shown, now);
        if (before != now)
            Extension::AnimateTextValue(label, before, now, true, Qt::white, {}, false, 0.4);
    };
    count(txtCoin, mSimulatedCoinCount, App::Instance()->GetMyUser().coinCount - mSpentCoinCount);
    count(txtGem, mSimulatedGemCount, App::Instance()->GetMyUser().gemCount - mSpentGemCount);
}

void VersusUseBoostersPopup::OnSkipButtonClicked()
{
    if (mActiveQuestionItemLayout) {
        btnReset.SetInteractable(true);
        mActiveQuestionItemLayout->SetSkip();
        SelectNextQuestion();
        RefreshBoosters();
    }
    if (!mActiveQuestionItemLayout && GetObstacleCount() == 0)
        ShowAlertForAllSkipped();
}

int VersusUseBoostersPopup::GetObstacleCount() const
{
    int count = 0;
    for (const auto& row : mVersusUseBoosterRoundItemLayouts)
        count += int(row->GetBoosterIds().size());
    return count;
}

// ---- Sending

void VersusUseBoostersPopup::ShowAlertForAllSkipped()
{
    AlertPopup* alert = AlertPopup::Create(View(this))->SetCancelable(false)->SetMessage(GetString(Strings::VERSUS_BOOSTER_PANEL_ARE_YOU_SURE_NOT_TO_USE));
    const auto sendNone = [this] {
        AnalyticsManager::Instance()->LogEvent("versus_booster_panel_close_button_click");
        SendApplyUsedBoosterRequest(true);
        Hide();
    };
    alert->SetPositiveButton(GetString(Strings::YES_TEXT), sendNone, true)->SetNegativeButton(GetString(Strings::NO_TEXT))->Show();
}

void VersusUseBoostersPopup::SendApplyUsedBoosterRequest(bool isAllEmpty)
{
    if (!Match())
        return;
    VersusAttackRequest request;
    request.match_id = Match()->id;
    for (const auto& row : mVersusUseBoosterRoundItemLayouts)
        request.boosters.append({int(request.boosters.size()), isAllEmpty ? QList<int>() : row->GetBoosterIds()});
    mSentObstacleCount = isAllEmpty ? 0 : GetObstacleCount();
    SendWebSocketData(request);
    mAnswerTimer = Tween::Delay(parentItem(), IndicatorLayout::PATIENCE, [] {      // owned by the parent, as the popup may be closed by then
        if (IsMyAttack())
            App::Instance()->MakeUpForAnswer();
    });
    AnalyticsManager::Instance()->LogEvent("versus_booster_panel_apply_boosters_click", *mSentObstacleCount);
}

void VersusUseBoostersPopup::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data)
{
    Popup::OnWebSocketDataReceive(dataType, data);
    const auto nextRound = As<VersusAnswerNextRoundResponse>(data);
    const bool isOver = nextRound && Match() && nextRound->match_id == Match()->id;
    if (!isOver && dataType != WebSocketDataType::VERSUS_ANSWER_NEXT_STATE_RESPONSE)
        return;
    InsertMyAttackMsg();
    Hide();
}

void VersusUseBoostersPopup::OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error)
{
    Popup::OnWebSocketErrorDataReceived(data, dataType, error);
    if (dataType != WebSocketDataType::VERSUS_ATTACK_ERROR_RESPONSE)
        return;
    Tween::Cancel(mAnswerTimer);
    mSentObstacleCount.reset();
    ResetLayout();
}

void VersusUseBoostersPopup::OnEventReceive(int e, const QVariantList& datas)
{
    Popup::OnEventReceive(e, datas);
    if (e == AppEvents::VERSUS_MATCH_DATA_CHANGED_EVENT) {
        if (!IsMyAttack())
            Hide();         // the turn's time is over, or the answer to the attack was lost
        else if (Match()->id != mMatchId) {
            mSentObstacleCount.reset();
            ResetLayout();
        }
    }
    if (e == AppEvents::USER_DATA_CHANGED_EVENT)
        Tween::Delay(this, 0.5, [this] {
            const int coins = mSimulatedCoinCount, gems = mSimulatedGemCount;
            RefreshBalances();
            if (mSimulatedCoinCount < 0 || mSimulatedGemCount < 0)
                return ResetLayout();           // the player has spent in the shop what the chosen obstacles cost
            for (const auto& slot : mVersusBoosterLayouts)
                slot->OnUserBalanceChanged(mSimulatedGemCount - gems, mSimulatedCoinCount - coins);
            RefreshBoosters();
        });
}

// Adds the line about the attack to the player's copy of the chat, since the server sends it only to the rival.
void VersusUseBoostersPopup::InsertMyAttackMsg()
{
    const auto count = std::exchange(mSentObstacleCount, std::nullopt);
    if (!Match() || !Match()->opponent || !count)
        return;
    VersusChatData line;
    line.type = MessageType::ATTACK;
    line.vs_match_id = Match()->id;
    line.session_id = Match()->session_id;
    line.data.count = *count;
    line.from_id = App::Instance()->GetMyUser().uid;
    line.to_id = Match()->opponent->uid;
    line.created_at = qint64(Clock::GetServerTime());
    Match()->AddInbox(line);
    SendEvent(VERSUS_MY_ATTACK_MESSAGE_EVENT, line);
}

QML_CLASS(VersusUseBoostersPopup)
#include "moc_VersusUseBoostersPopup.cpp"
