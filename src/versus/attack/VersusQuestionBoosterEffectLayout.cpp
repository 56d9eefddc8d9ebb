#include "versus/attack/VersusQuestionBoosterEffectLayout.h"
#include "app/App.h"
#include "boosters/InstantBoosterLayout.h"
#include "engine/QmlClass.h"
#include "protocol/VersusQuestionMessages.h"
#include "ui/question/AnswersLayout.h"
#include "versus/question/VersusQuestionPanel.h"

namespace {
std::shared_ptr<VersusMatchData> Match()
{
    return AppVersus::Instance()->GetVersusMatchData();
}
}

// A question that is asked for again keeps the boosters that the player has used on it.
void VersusQuestionBoosterEffectLayout::SetData(const VersusQuestion& versusQuestion)
{
    const auto match = Match();
    if (!match)
        return;
    const VersusPlayer *mine = match->MyEntry(versusQuestion), *others = match->OppEntry(versusQuestion);
    if (const std::pair key(match->id, mine ? mine->shown_at : 0); std::exchange(mQuestion, key) == key)
        mUsedBoosterDatas.removeIf([](const UsedBoosterData& used) { return used.boosterType.IsObstacle(); });
    else
        mUsedBoosterDatas.clear();
    if (mine && match->IsMyTurn()) {
        for (const int id : mine->obstacles)
            mUsedBoosterDatas.append({others ? others->userId : "", App::Instance()->GetMyUser().uid, BoosterType::GetById(id), NO_OPTION, {}});
    }
    mOpponentAnswer = others ? others->answer : NO_OPTION;
    SetBoosters(GetInstantBoosters(ModeType::ZINDLE_MODE), match.get());
    StartQuestion();
    if (IsUsed(BoosterType::SEE_ANSWERS))
        ShowAnswers();
}

bool VersusQuestionBoosterEffectLayout::CanBeUsed(const BoosterType& boosterType) const
{
    if (boosterType == BoosterType::JOKER) {
        const VersusRound* round = Match() ? Match()->GetCurrentRound() : nullptr;
        return round && round->MyAvailableJokerCount() > 0;
    }
    if (boosterType == BoosterType::SEE_ANSWERS && mOpponentAnswer == NO_OPTION)
        return false;
    return BaseQuestionBoostersLayout::CanBeUsed(boosterType);
}

void VersusQuestionBoosterEffectLayout::ShowAnswers()
{
    if (Match())
        mAnswers->ShowOpponent(mOpponentAnswer, Match()->opponent);
}

void VersusQuestionBoosterEffectLayout::OnEventReceive(int e, const QVariantList& datas)
{
    BaseQuestionBoostersLayout::OnEventReceive(e, datas);
    if (e == VersusQuestionPanel::ALL_INTERACTIONS_ARE_DISABLED_EVENT || e == VersusQuestionPanel::ME_ANSWERED_EVENT)
        DisableInteractions();
    if (e == VersusQuestionPanel::ME_ANSWERED_EVENT)
        mObstacles->ClearBoosters();
}

// ---- The server's answers to instant boosters

void VersusQuestionBoosterEffectLayout::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data)
{
    BaseQuestionBoostersLayout::OnWebSocketDataReceive(dataType, data);
    if (dataType == WebSocketDataType::VERSUS_GET_MATCH_RESPONSE && Match()) {      // the match also counts boosters whose answer was lost
        SetBoosters(GetInstantBoosters(ModeType::ZINDLE_MODE), Match().get());
        CheckCanInstantBoostersBeUsed(true);
    }
    const auto reply = As<VersusUseInstantBoosterResponse>(data);
    const BoosterType boosterType = reply ? reply->GetBoosterType() : BoosterType::NONE;
    if (!boosterType.IsInstant())
        return;
    ShowCosts();
    if (const auto match = Match()) {
        if (VersusRound* round = match->GetCurrentRound(); round && boosterType == BoosterType::JOKER)
            round->DecreaseMyAvailableJokerCount();
        else if (const int side = int(match->GetMyPlayerSide()); boosterType != BoosterType::JOKER && side < match->instants.size())
            ++match->instants[side];            // the next booster costs more
        AppVersus::Instance()->SetVersusMatchData(match);
    }
    for (const auto& slot : mBoosterLayouts)
        slot->OnBoughtBooster(boosterType);
    ApplyUsedInstantBooster(boosterType, reply->removed_option);
    CheckCanInstantBoostersBeUsed(false);
}

void VersusQuestionBoosterEffectLayout::OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error)
{
    BaseQuestionBoostersLayout::OnWebSocketErrorDataReceived(data, dataType, error);
    if (dataType != WebSocketDataType::VERSUS_USE_INSTANT_BOOSTER_RESPONSE)
        return;
    if (const auto refused = RawAs<VersusUseInstantBoosterResponse>(data)) {
        ShowCosts();
        const auto match = Match();
        if (VersusRound* round = match ? match->GetCurrentRound() : nullptr; round && error == "booster_already_used") {
            if (refused->GetBoosterType() == BoosterType::JOKER)
                round->SetMyAvailableJokerCount(0);
            else
                ApplyUsedInstantBooster(refused->GetBoosterType(), refused->removed_option);       // a paid booster whose first answer was lost
            AppVersus::Instance()->SetVersusMatchData(match);
        }
    }
    OnRefused();
}

void VersusQuestionBoosterEffectLayout::ShowCosts()
{
    for (const auto& slot : mBoosterLayouts)
        slot->PrepareCost(false);
}

QML_CLASS(VersusQuestionBoosterEffectLayout)
#include "moc_VersusQuestionBoosterEffectLayout.cpp"
