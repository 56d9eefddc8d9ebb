/*
 * Keeps one question's boosters in step: the row of slots the player may press, the list of uses
 * that act on the question, and the obstacles over the answer buttons. SetAnswers has to come
 * first, because it creates the obstacles that StartQuestion and the two interaction switches work
 * on. ApplyUsedInstantBooster changes the list and the answers but doesn't refresh the slots.
 * CheckCanInstantBoostersBeUsed does that, working from the list and mIsOver.
 */
#include "boosters/BaseQuestionBoostersLayout.h"
#include "app/App.h"
#include "boosters/BoosterThrowingAnimation.h"
#include "boosters/InstantBoosterLayout.h"
#include "engine/QmlClass.h"
#include "ui/question/AnswersLayout.h"

namespace {
constexpr double CLOSE_UP_TIME = 0.25;
}

void BaseQuestionBoostersLayout::SetAnswers(AnswersLayout* answers)
{
    mAnswers = answers;
    mObstacles = std::make_unique<AnswerObstacles>(answers->GetAnswerButtons());
}

void BaseQuestionBoostersLayout::StartQuestion()
{
    // Cleared first, because the check below reads it and would otherwise disable each slot.
    // mUsedBoosterDatas must already hold the uses of the new question: it is read here, not
    // emptied.
    mIsOver = false;
    CheckCanInstantBoostersBeUsed(true);
    mObstacles->ClearBoosters();
    mObstacles->CheckUsedBoosters(GetUsedOnMe());
}

void BaseQuestionBoostersLayout::DisableInteractions()
{
    mIsOver = true;
    // False is enough here: with mIsOver set no slot can be used, and disabling goes through
    // whatever canReopen is.
    CheckCanInstantBoostersBeUsed(false);
    mObstacles->DisableInteractions();
}

void BaseQuestionBoostersLayout::EnableInteractions()
{
    mIsOver = false;
    // True is needed, or the slots that DisableInteractions has closed would stay closed.
    CheckCanInstantBoostersBeUsed(true);
    mObstacles->EnableInteractions();
}

// ---- The row of boosters

QList<BoosterData> BaseQuestionBoostersLayout::GetInstantBoosters(ModeType mode)
{
    // A copy, so that filtering and sorting leave the shared list of the app alone.
    QList<BoosterData> offered = App::Instance()->GetBoostersData().boosters;
    offered.removeIf([mode](const BoosterData& booster) { return !booster.GetBoosterType().IsInstant() || !booster.IsModeAvailable(mode); });
    std::sort(offered.begin(), offered.end(), [](const BoosterData& a, const BoosterData& b) { return a.id < b.id; });
    return offered;
}

void BaseQuestionBoostersLayout::SetBoosters(const QList<BoosterData>& offered, const VersusMatchData* versusMatchData)
{
    for (int i = 0; i < mBoosterLayouts.size(); ++i) {
        // With five slots and three offers the last two slots are hidden; offers beyond the last
        // slot are dropped.
        mBoosterLayouts[i].SetActive(i < offered.size());
        if (i < offered.size())
            mBoosterLayouts[i]->SetData(offered[i], versusMatchData);
    }
}

bool BaseQuestionBoostersLayout::IsUsed(const BoosterType& boosterType) const
{
    return std::any_of(mUsedBoosterDatas.cbegin(), mUsedBoosterDatas.cend(), [&](const UsedBoosterData& used) { return used.boosterType == boosterType; });
}

QList<UsedBoosterData> BaseQuestionBoostersLayout::GetUsedOnMe() const
{
    const QString& uid = App::Instance()->GetMyUser().uid;
    QList<UsedBoosterData> used = mUsedBoosterDatas;
    used.removeIf([&uid](const UsedBoosterData& one) { return one.effectedPlayerUid != uid; });
    return used;
}

QList<BoosterType> BaseQuestionBoostersLayout::GetObstaclesOnMe() const
{
    QList<BoosterType> obstacles;
    for (const UsedBoosterData& used : GetUsedOnMe()) {
        if (used.boosterType.IsObstacle())
            obstacles.append(used.boosterType);
    }
    return obstacles;
}

InstantBoosterLayout* BaseQuestionBoostersLayout::GetUsableBooster(const BoosterType& boosterType) const
{
    for (const auto& slot : mBoosterLayouts) {
        // A hidden slot may still hold a booster from an earlier SetBoosters, so being active is
        // asked first.
        if (slot.IsActive() && slot->GetBoosterType() == boosterType && slot->IsUsable())
            return slot.Get();
    }
    return nullptr;
}

bool BaseQuestionBoostersLayout::CanBeUsed(const BoosterType& boosterType) const
{
    // Removing an option and seeing the answers exclude each other: after either one, both are
    // closed for this question. Removing obstacles doesn't depend on them, but needs at least one
    // obstacle on the player.
    if (boosterType != BoosterType::REMOVE_OBSTACLES)
        return !IsUsed(BoosterType::REMOVE_OPTION) && !IsUsed(BoosterType::SEE_ANSWERS);
    return !GetObstaclesOnMe().isEmpty();
}

// A booster that was used, or waits for the server's answer, can be pressed again only with `canReopen`: in the next question, or
// after a refusal.
void BaseQuestionBoostersLayout::CheckCanInstantBoostersBeUsed(bool canReopen)
{
    for (const auto& slot : mBoosterLayouts) {
        const bool isCanUse = !mIsOver && CanBeUsed(slot->GetBoosterType());
        // Closing is done at once, opening only with canReopen. A slot that could be used by the
        // rules but was just pressed therefore keeps its state.
        if (!isCanUse || canReopen)
            slot->SetCanUse(isCanUse);
    }
}

void BaseQuestionBoostersLayout::OnRefused()
{
    for (const auto& slot : mBoosterLayouts)
        slot->OnRefused();
    CheckCanInstantBoostersBeUsed(true);
}

// ---- What they do

void BaseQuestionBoostersLayout::ApplyUsedInstantBooster(const BoosterType& boosterType, int removedOption)
{
    if (mIsOver || boosterType == BoosterType::JOKER)
        return;
    SendInstantBoosterAnimation(boosterType);
    PlaySound(boosterType == BoosterType::REMOVE_OPTION ? Audio::BOOSTER_REMOVE_ANSWER : Audio::BUTTON_CLICK);
    if (boosterType == BoosterType::REMOVE_OBSTACLES) {
        // This booster takes entries out and adds none for itself, so it can be used again if
        // another obstacle comes.
        mUsedBoosterDatas.removeIf([](const UsedBoosterData& used) { return used.boosterType.IsObstacle(); });
        mObstacles->ApplyRemoveObstaclesBooster();
        return;
    }
    const QString& uid = App::Instance()->GetMyUser().uid;
    // The player is both user and target, so GetUsedOnMe finds the entry when StartQuestion
    // applies the list again.
    mUsedBoosterDatas.append({uid, uid, boosterType, removedOption, {}});
    if (boosterType == BoosterType::REMOVE_OPTION)
        mObstacles->ApplyRemoveOptionBooster(removedOption, CLOSE_UP_TIME);
    else
        ShowAnswers();
}

// An icon flies from the booster's slot to the middle of the answers.
void BaseQuestionBoostersLayout::SendInstantBoosterAnimation(const BoosterType& boosterType)
{
    for (const auto& slot : mBoosterLayouts) {
        if (slot->GetBoosterType() == boosterType) {
            BoosterThrowingAnimation::Create(View(parentItem()), slot.WorldPosition())
                ->SetVisuals(App::GetBoosterSprite(boosterType.GetId()))
                ->GoToTarget(View(mAnswers).WorldPosition(), {}, true, true, 2, 0.6);
        }
    }
}

QML_CLASS(BaseQuestionBoostersLayout)
#include "moc_BaseQuestionBoostersLayout.cpp"
