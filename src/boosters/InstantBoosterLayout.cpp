/*
 * Prices a slot for an instant booster and asks the server for it on a tap. The tap closes the
 * slot and sends a request for the duel or the match; the purchase or refusal comes back through
 * OnBoughtBooster or OnRefused, which work out the price again. mVersusMatchId decides between
 * duel and match in the request, the price and the counting.
 */
#include "boosters/InstantBoosterLayout.h"
#include "app/App.h"
#include "engine/QmlClass.h"
#include "protocol/MatchMessages.h"
#include "protocol/VersusMatchData.h"
#include "protocol/VersusQuestionMessages.h"
#include "ui/IndicatorLayout.h"
#include "ui/TutorialHand.h"

void InstantBoosterLayout::SetData(const BoosterData& boosterData, const VersusMatchData* versusMatchData)
{
    softTutorialAnim.SetActive(false);
    mVersusMatchId = versusMatchData ? versusMatchData->id : 0;
    if (versusMatchData)
        mBuyingCounter = versusMatchData->GetInstantBoosterUsedCount();
    Fill(boosterData, versusMatchData ? boosterData.GetVersusCosts() : boosterData.Costs(), false);
}

// The joker is free once in a lifetime, the others for beginners, once in a match.
BoosterPrice InstantBoosterLayout::Evaluate() const
{
    const User& user = AppPlayer::Instance()->GetMyUser();
    const Params& params = AppConfig::Instance()->GetParams();
    const int threshold = mVersusMatchId ? params.v1_free_booster_trophy_threshold : params.first_booster_free_trophy_threshold;
    const auto& match = AppMatches::Instance()->GetMatchData();
    const bool isScripted = !mVersusMatchId && match && match->isScripted;
    // The joker ignores trophies and the counter. Another booster is free at any count in a
    // scripted match; otherwise, with a threshold of 100, a player whose best is 99 gets the first
    // one free and pays for the second.
    const bool isFree = GetBoosterType() == BoosterType::JOKER ? !user.freeUsageData.joker_used
                                                               : isScripted || (user.bestTrophyCount < threshold && mBuyingCounter == 0);
    return BoosterPrice::Of(mCosts, mBuyingCounter, user.coinCount, user.gemCount, isFree);
}

void InstantBoosterLayout::OnReconnection(int boughtCount)
{
    SetBuyingCounter(boughtCount);
    PrepareCost(false);
}

// In a duel a purchase makes all instant boosters dearer.
void InstantBoosterLayout::OnBoughtBooster(const BoosterType& boughtBoosterType)
{
    const bool isThis = boughtBoosterType == GetBoosterType();
    if (isThis)
        Tween::Cancel(mPatience);
    // A joker never raises the counter. In a real-time match only the bought slot counts, in a
    // duel the other slots do as well.
    if (boughtBoosterType != BoosterType::JOKER && (isThis || mVersusMatchId))
        Count();
    PrepareCost(isThis);
}

// The refusal has brought the real balance, which may be lower than the one that was shown.
void InstantBoosterLayout::OnRefused()
{
    Tween::Cancel(mPatience);
    PrepareCost(false);
}

void InstantBoosterLayout::SetCanUse(bool isCanUse)
{
    mIsCanUse = isCanUse;
    SetInteractable(isCanUse);
}

void InstantBoosterLayout::OpenSoftTutorial()
{
    softTutorialAnim.SetActive(true);
    softTutorialAnim->Play("point");
}

void InstantBoosterLayout::OnBoosterClicked()
{
    softTutorialAnim.SetActive(false);
    if (!IsUsable())
        return;
    // Closed before the request leaves, so a second tap stops at IsUsable until SetCanUse opens
    // the slot again.
    SetCanUse(false);
    if (mVersusMatchId) {
        VersusUseInstantBoosterRequest request;
        request.match_id = mVersusMatchId;
        request.b_id = GetBoosterData().id;
        SendWebSocketData(request);
        // At most one timer runs, so an older one can't fire during this wait.
        Tween::Cancel(mPatience);
        mPatience = Tween::Delay(this, IndicatorLayout::PATIENCE, [] { App::Instance()->MakeUpForAnswer(); });
    } else {
        UseBoosterRequest request;
        request.to = AppPlayer::Instance()->GetMyUser().uid;
        request.b_id = GetBoosterData().id;
        SendWebSocketData(request);
    }
}

QML_CLASS(InstantBoosterLayout)
#include "moc_InstantBoosterLayout.cpp"
