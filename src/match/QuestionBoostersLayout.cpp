#include "match/QuestionBoostersLayout.h"
#include "app/App.h"
#include "boosters/BoosterThrowingAnimation.h"
#include "boosters/InstantBoosterLayout.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include "match/PlayerStripLayout.h"
#include "match/QuestionPanelPlayerLayout.h"
#include "protocol/MatchMessages.h"
#include "ui/ComingSoon.h"
#include "ui/question/AnswersLayout.h"

namespace {
constexpr int FIRST_QUESTION_WITH_INSTANTS = 2;         // of a player's first match
constexpr double CLOSE_UP_TIME = 0.25;
}

void QuestionBoostersLayout::SetParts(PlayerStripLayout* players, AnswersLayout* answers)
{
    mPlayers = players;
    mAnswers = answers;
    mObstacles = std::make_unique<AnswerObstacles>(answers->GetAnswerButtons());
}

void QuestionBoostersLayout::SetData(const std::shared_ptr<MatchData>& matchData, const QList<UsedBoosterData>& usedBoosterDatas)
{
    mMatchData = matchData;
    mUsedBoosterDatas = usedBoosterDatas;
}

void QuestionBoostersLayout::PrepareForReconnection()
{
    PrepareBoosters();
    RefreshUsedBooster();
}

void QuestionBoostersLayout::PrepareForNextQuestion()
{
    mIsOver = false;
    PrepareBoosters();
    CheckCanInstantBoostersBeUsed(true);
    mObstacles->ClearBoosters();
    mObstacles->CheckUsedBoosters(GetUsedOnMe());
    ComingSoon::Hook("Hints over the question: clear the obstacles with a booster or by hand, use an instant booster");
}

void QuestionBoostersLayout::DisableInteractions()
{
    mIsOver = true;
    CheckCanInstantBoostersBeUsed(false);
    mObstacles->DisableInteractions();
}

void QuestionBoostersLayout::EnableInteractions()
{
    mIsOver = false;
    CheckCanInstantBoostersBeUsed(true);
    mObstacles->EnableInteractions();
}

void QuestionBoostersLayout::OnChatOpenChanged(bool isOpen)
{
    if (isOpen)
        mObstacles->SetBombsInteractable(false);
    else        // a tap that closes the drawer sets nothing off
        Tween::Delay(this, 0.05, [this] { mObstacles->SetBombsInteractable(true); });
}

// ---- The row of boosters

void QuestionBoostersLayout::PrepareBoosters()
{
    const bool isTutorialMatch = mMatchData->IsTutorialMatch();
    QList<BoosterData> offered = App::Instance()->GetBoostersData().boosters;
    offered.removeIf([isTutorialMatch](const BoosterData& booster) {
        return !booster.GetBoosterType().IsInstant() || !booster.IsModeAvailable(ModeType::TRIVIA_BATTLE)
            || (isTutorialMatch && booster.GetBoosterType() == BoosterType::JOKER);
    });
    std::sort(offered.begin(), offered.end(), [](const BoosterData& a, const BoosterData& b) { return a.id < b.id; });
    for (int i = 0; i < mBoosterLayouts.size(); ++i) {
        mBoosterLayouts[i].SetActive(i < offered.size());
        if (i < offered.size())
            mBoosterLayouts[i]->SetData(offered[i]);
    }
    const bool isTooEarly = isTutorialMatch && App::Instance()->GetGameStateData()->questionCount < FIRST_QUESTION_WITH_INSTANTS;
    mInstantBoostersContainer.SetActive(!isTooEarly && !App::Instance()->hideInstantBoosters);
}

void QuestionBoostersLayout::RefreshUsedBooster()
{
    const Player* me = mMatchData->GetMyPlayer();
    if (!me)
        return;
    const UsedItems& count = me->used_items_count;
    for (const auto& slot : mBoosterLayouts) {
        const BoosterType boosterType = slot->GetBoosterType();
        slot->OnReconnection(boosterType == BoosterType::REMOVE_OPTION ? count.removeOption
            : boosterType == BoosterType::REMOVE_OBSTACLES             ? count.removeObstacles
            : boosterType == BoosterType::SEE_ANSWERS                  ? count.seeAnswers
                                                                       : count.joker);
    }
}

bool QuestionBoostersLayout::IsUsed(const BoosterType& boosterType) const
{
    return std::any_of(mUsedBoosterDatas.cbegin(), mUsedBoosterDatas.cend(), [&](const UsedBoosterData& used) { return used.boosterType == boosterType; });
}

QList<UsedBoosterData> QuestionBoostersLayout::GetUsedOnMe() const
{
    const QString& uid = App::Instance()->GetMyUser().uid;
    QList<UsedBoosterData> used = mUsedBoosterDatas;
    used.removeIf([&uid](const UsedBoosterData& one) { return one.effectedPlayerUid != uid; });
    return used;
}

bool QuestionBoostersLayout::CanBeUsed(const BoosterType& boosterType) const
{
    Player* me = mMatchData->GetMyPlayer();
    if (mIsOver || !me)
        return false;
    if (boosterType == BoosterType::JOKER)
        return me->used_items_count.joker < 1;
    if (boosterType != BoosterType::REMOVE_OBSTACLES)
        return !IsUsed(BoosterType::REMOVE_OPTION) && !IsUsed(BoosterType::SEE_ANSWERS);
    const QList<UsedBoosterData> used = GetUsedOnMe();
    return std::any_of(used.cbegin(), used.cend(), [](const UsedBoosterData& one) { return one.boosterType.IsObstacle(); });
}

// One that was used, or waits for the server's word, only opens with the next question or when the server refuses.
void QuestionBoostersLayout::CheckCanInstantBoostersBeUsed(bool canReopen)
{
    for (const auto& slot : mBoosterLayouts) {
        const bool isCanUse = CanBeUsed(slot->GetBoosterType());
        if (!isCanUse || canReopen)
            slot->SetCanUse(isCanUse);
    }
}

// ---- Messages

void QuestionBoostersLayout::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data)
{
    BaseController::OnWebSocketDataReceive(dataType, data);
    if (!mMatchData)
        return;
    if (dataType == WebSocketDataType::PLAYER_USED_BOOSTER_RESPONSE) {
        const auto response = As<PlayerUsedBoosterResponse>(data);
        if (response->IsInstantBooster())
            response->uid == App::Instance()->GetMyUser().uid ? HandleMyUsedBoosterResponse(*response) : HandlePlayerUsedBoosterResponse(*response);
    }
    const bool isQuestionOver = dataType == WebSocketDataType::NEXT_STATE_RESPONSE && As<NextStateResponse>(data)->game_status == GameState::BOOSTER;
    if (isQuestionOver || dataType == WebSocketDataType::GAME_END_RESPONSE) {
        DisableInteractions();
        mObstacles->ClearBoosters();
    }
}

// A joker that the balance didn't cover counts as used.
void QuestionBoostersLayout::OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error)
{
    BaseController::OnWebSocketErrorDataReceived(data, dataType, error);
    if (dataType != WebSocketDataType::PLAYER_USED_BOOSTER_RESPONSE || !mMatchData)
        return;
    const auto refused = RawAs<PlayerUsedBoosterResponse>(data);
    Player* me = mMatchData->GetMyPlayer();
    if (me && refused && refused->uid == me->uid && refused->GetBoosterType() == BoosterType::JOKER && error.startsWith("insufficient"))
        ++me->used_items_count.joker;
    CheckCanInstantBoostersBeUsed(true);
}

void QuestionBoostersLayout::HandleMyUsedBoosterResponse(const PlayerUsedBoosterResponse& response)
{
    const BoosterType boosterType = response.GetBoosterType();
    if (boosterType == BoosterType::JOKER) {
        PlaySound(Audio::BUTTON_CLICK);
        if (Player* me = mMatchData->GetMyPlayer())
            ++me->used_items_count.joker;
    }
    for (const auto& slot : mBoosterLayouts)
        slot->OnBoughtBooster(boosterType);
    HandlePlayerUsedBoosterResponse(response);
    CheckUsedInstantBoosters(response);
    CheckCanInstantBoostersBeUsed(false);
}

void QuestionBoostersLayout::HandlePlayerUsedBoosterResponse(const PlayerUsedBoosterResponse& response)
{
    QuestionPanelPlayerLayout* card = mPlayers->GetPlayerLayout(response.uid);
    if (!card)
        return;
    card->ShowInstantBooster(App::GetBoosterSprite(response.b_id), 1);
    if (card->IsMyPlayer() || response.GetBoosterType() == BoosterType::REMOVE_OBSTACLES)
        card->ResetBoosterUI();
}

// ---- What the player's own do

void QuestionBoostersLayout::CheckUsedInstantBoosters(const PlayerUsedBoosterResponse& response)
{
    const BoosterType boosterType = response.GetBoosterType();
    if (mIsOver || boosterType == BoosterType::JOKER)
        return;
    SendInstantBoosterAnimation(boosterType);
    if (boosterType == BoosterType::REMOVE_OBSTACLES) {
        PlaySound(Audio::BUTTON_CLICK);
        mUsedBoosterDatas.removeIf([](const UsedBoosterData& used) { return used.boosterType.IsObstacle(); });
        mObstacles->ApplyRemoveObstaclesBooster();
        return;
    }
    mUsedBoosterDatas.append({response.uid, response.uid, boosterType, response.removed_option, {}});
    if (boosterType == BoosterType::REMOVE_OPTION) {
        PlaySound(Audio::BOOSTER_REMOVE_ANSWER);
        mObstacles->ApplyRemoveOptionBooster(response.removed_option, CLOSE_UP_TIME);
    } else {
        PlaySound(Audio::BUTTON_CLICK);
        mAnswers->ShowPlayers();
    }
}

// From its slot to the answer in the middle
void QuestionBoostersLayout::SendInstantBoosterAnimation(const BoosterType& boosterType)
{
    for (const auto& slot : mBoosterLayouts) {
        if (slot->GetBoosterType() == boosterType) {
            BoosterThrowingAnimation::Create(View(parentItem()), slot.WorldPosition())
                ->SetVisuals(App::GetBoosterSprite(boosterType.GetId()))
                ->GoToTarget(View(mAnswers).WorldPosition(), {}, true, true, 2, 0.6);
        }
    }
}

// ---- Who was hit, on the cards

void QuestionBoostersLayout::AddUsedBoostersToPlayerLayouts(const QList<UsedBoosterData>& usedBoosters)
{
    for (const auto& card : mPlayers->GetPlayerLayouts()) {
        card->ResetBoosterUI();
        card->ChangeDevilUI(false);
    }
    const QString& uid = App::Instance()->GetMyUser().uid;
    for (const UsedBoosterData& used : usedBoosters) {
        QuestionPanelPlayerLayout *actor = mPlayers->GetPlayerLayout(used.actedPlayerUid), *target = mPlayers->GetPlayerLayout(used.effectedPlayerUid);
        if (!actor || !target)
            continue;
        target->AddBooster(App::GetBoosterSprite(used.boosterType.GetId()), used.boosterType.IsPositive());
        if (used.boosterType.IsObstacle() && used.effectedPlayerUid == uid)
            actor->ChangeDevilUI(true);
    }
}

QML_CLASS(QuestionBoostersLayout)
#include "moc_QuestionBoostersLayout.cpp"
