#include "match/QuestionBoostersLayout.h"
#include "app/App.h"
#include "boosters/InstantBoosterLayout.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include "match/PlayerStripLayout.h"
#include "match/QuestionPanelPlayerLayout.h"
#include "protocol/MatchMessages.h"
#include "ui/question/AnswersLayout.h"

namespace {
constexpr int FIRST_QUESTION_WITH_INSTANTS = 2;         // counted from 0, in a player's first match
}

void QuestionBoostersLayout::SetParts(PlayerStripLayout* players, AnswersLayout* answers)
{
    mPlayers = players;
    SetAnswers(answers);
}

void QuestionBoostersLayout::SetData(const std::shared_ptr<MatchData>& matchData, const QList<UsedBoosterData>& usedBoosterDatas)
{
    mMatchData = matchData;
    mUsedBoosterDatas = usedBoosterDatas;
}

void QuestionBoostersLayout::PrepareForNewGame()
{
    for (const auto& slot : mBoosterLayouts)
        slot->ResetUI();
}

void QuestionBoostersLayout::PrepareForReconnection()
{
    PrepareBoosters();
    RefreshUsedBooster();
}

void QuestionBoostersLayout::PrepareForNextQuestion()
{
    PrepareBoosters();
    StartQuestion();
}

void QuestionBoostersLayout::OnChatOpenChanged(bool isOpen)
{
    if (isOpen)
        mObstacles->SetBombsInteractable(false);
    else        // the tap that closes the drawer must not set off a bomb
        Tween::Delay(this, 0.05, [this] { mObstacles->SetBombsInteractable(true); });
}

// ---- The row of boosters

void QuestionBoostersLayout::PrepareBoosters()
{
    const bool isTutorialMatch = mMatchData->IsTutorialMatch();
    QList<BoosterData> offered = GetInstantBoosters(ModeType::TRIVIA_BATTLE);
    if (isTutorialMatch)
        offered.removeIf([](const BoosterData& booster) { return booster.GetBoosterType() == BoosterType::JOKER; });
    SetBoosters(offered);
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

bool QuestionBoostersLayout::CanBeUsed(const BoosterType& boosterType) const
{
    const Player* me = mMatchData->GetMyPlayer();
    if (!me)
        return false;
    return boosterType == BoosterType::JOKER ? me->used_items_count.joker < 1 : BaseQuestionBoostersLayout::CanBeUsed(boosterType);
}

void QuestionBoostersLayout::ShowAnswers()
{
    mAnswers->ShowPlayers();
}

// ---- Messages

void QuestionBoostersLayout::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data)
{
    BaseQuestionBoostersLayout::OnWebSocketDataReceive(dataType, data);
    if (!mMatchData)
        return;
    if (const auto used = As<PlayerUsedBoosterResponse>(data); used && used->IsInstantBooster())
        used->uid == App::Instance()->GetMyUser().uid ? HandleMyUsedBoosterResponse(*used) : HandlePlayerUsedBoosterResponse(*used);
    const auto phase = As<NextStateResponse>(data);
    if ((phase && phase->game_status == GameState::BOOSTER) || As<GameEndResponse>(data)) {
        DisableInteractions();
        mObstacles->ClearBoosters();
    }
}

// A joker that the balance didn't cover counts as used.
void QuestionBoostersLayout::OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error)
{
    BaseQuestionBoostersLayout::OnWebSocketErrorDataReceived(data, dataType, error);
    if (dataType != WebSocketDataType::PLAYER_USED_BOOSTER_RESPONSE || !mMatchData)
        return;
    const auto refused = RawAs<PlayerUsedBoosterResponse>(data);
    Player* me = mMatchData->GetMyPlayer();
    if (me && refused && refused->uid == me->uid && refused->GetBoosterType() == BoosterType::JOKER && error.startsWith("insufficient"))
        ++me->used_items_count.joker;
    OnRefused();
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
    ApplyUsedInstantBooster(boosterType, response.removed_option);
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
