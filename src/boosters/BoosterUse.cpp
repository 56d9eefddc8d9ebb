/*
 * Carries a booster from the tap to the card it lands on, and applies what the server reports
 * about the other players' boosters. A tap either sends a request at once or keeps the booster in
 * mSelectedBooster until a card is tapped. Send notes the id in mUnanswered, where it stays until
 * OnBoosterUsed, OnRefused or Reset takes it out. SetData has to come before taps and used
 * boosters, since handling them reads mMatchData.
 */
#include "boosters/BoosterUse.h"
#include "app/AppContent.h"
#include "app/AppSettings.h"
#include "boosters/BoosterHints.h"
#include "boosters/BoosterLayout.h"
#include "boosters/BoosterPlayersLayout.h"
#include "boosters/BoosterSlotsLayout.h"
#include "boosters/TurnLimits.h"
#include "engine/Tween.h"
#include "protocol/MatchMessages.h"

BoosterUse::BoosterUse(const View& panel, const View& midTarget, BoosterSlotsLayout* slotsLayout, BoosterPlayersLayout* playersLayout, BoosterHints* hints)
    : mPanel(panel), mSlots(slotsLayout), mPlayers(playersLayout), mHints(hints), mMyAnimation(panel, midTarget)
{
    mSlots->AddListener(this);
    mPlayers->AddListener(this);
    Reset();
}

void BoosterUse::Reset()
{
    // Replacing the object destroys the former one and with it the delayed animations of the old
    // phase.
    mPhase = std::make_unique<QObject>();
    // The icon dies before Deselect, which would otherwise send it flying back to its slot.
    mMyAnimation.Die();
    Deselect();
    mUnanswered.clear();
}

// ---- What the player does

void BoosterUse::OnBoosterClicked(int boosterId, const View& btnBoosterTransform)
{
    const BoosterType boosterType = BoosterType::GetById(boosterId);
    mHints->OnPlayerActed();
    if (mUnanswered.contains(boosterId))
        return;
    if (mSelectedBooster == boosterType) {
        Deselect();
        return;
    }
    Deselect();
    mSlots->GetBoosterLayout(boosterId)->SetSelectedBooster();
    if (boosterType.IsSelfUse()) {
        Send(boosterType, mMatchData->GetMyPlayer()->uid);
    } else if (mMatchData->players.size() == 2) {
        const auto& players = mMatchData->players;
        Send(boosterType, players[players[0].IsMyPlayer() ? 1 : 0].uid);
    } else {
        mSelectedBooster = boosterType;
        ShowTargets();
    }
    mMyAnimation.Spawn(boosterType, btnBoosterTransform.WorldPosition());
}

void BoosterUse::Send(const BoosterType& boosterType, const QString& targetUid)
{
    // WIN_WIN names the player himself as the receiver and puts the chosen partner in the joker
    // field.
    const bool isPartner = boosterType == BoosterType::WIN_WIN;
    UseBoosterRequest request;
    request.b_id = boosterType.GetId();
    request.to = isPartner ? mMatchData->GetMyPlayer()->uid : targetUid;
    if (isPartner)
        request.joker = targetUid;
    BaseUtilityController::SendWebSocketData(request);
    mUnanswered.append(request.b_id);
    if (!boosterType.IsSelfUse())
        AppSettings::Instance()->SetFreeTutorialShown();
}

void BoosterUse::OnAutoBoosterSent(int boosterId, QPointF startPos)
{
    mHints->OnPlayerActed();
    // Sends nothing, but notes the id as Send does, so that the reply or refusal finds it.
    mUnanswered.append(boosterId);
    mMyAnimation.Spawn(BoosterType::GetById(boosterId), startPos);
}

// ---- The target

void BoosterUse::ShowTargets()
{
    mPlayers->ShowTargets(View(mSlots->GetBoosterLayout(mSelectedBooster.GetId())), [this](const Player& player) { return IsTarget(player); });
    mHints->OnTargetsShown();
}

bool BoosterUse::IsTarget(const Player& player) const
{
    // Once the player has used up his own limit nobody is a target. The other player's limit
    // matters only if the booster isn't positive.
    return !player.IsMyPlayer() && !TurnLimits::HasUsedAll(*mMatchData->GetMyPlayer()) && (mSelectedBooster.IsPositive() || TurnLimits::CanTakeObstacle(player));
}

void BoosterUse::Deselect()
{
    if (mSelectedBooster == BoosterType::NONE)
        return;
    mHints->OnPlayerActed();
    mPlayers->HideTargets();
    mSlots->GetBoosterLayout(std::exchange(mSelectedBooster, BoosterType::NONE).GetId())->SetUnSelected();
    mMyAnimation.SendBack(0.7);
}

void BoosterUse::OnPlayerLayoutClicked(const QString& uid)
{
    if (mSelectedBooster == BoosterType::NONE || !IsTarget(*mMatchData->GetPlayer(uid)))
        return;
    // Deselect isn't used here because it would send the icon back, which must go on waiting for
    // the answer.
    const BoosterType boosterType = std::exchange(mSelectedBooster, BoosterType::NONE);
    mHints->OnPlayerActed();
    mPlayers->HideTargets();
    mSlots->GetBoosterLayout(boosterType.GetId())->SetUnSelected();
    Send(boosterType, uid);
}

void BoosterUse::OnPointerDown(QPointF worldPosition)
{
    BoosterLayout* slot = mSlots->GetBoosterLayout(mSelectedBooster.GetId());
    // A touch on the slot is left to OnBoosterClicked: deselected here first, the booster would be
    // selected anew by the same tap. A touch on a card needs the selection for
    // OnPlayerLayoutClicked.
    if (slot && !mHints->IsShown() && !View(slot).Contains(worldPosition) && !mPlayers->IsOnCard(worldPosition))
        Deselect();
}

// ---- What the server tells

void BoosterUse::OnBoosterUsed(const PlayerUsedBoosterResponse& reply)
{
    const BoosterType boosterType = reply.GetBoosterType();
    Player *user = mMatchData->GetPlayer(reply.uid), *target = mMatchData->GetPlayer(reply.to);
    if (!target)
        return;
    // The lists are filled before anything is shown, since TurnLimits counts them when the targets
    // are refreshed at the end.
    EffectedBooster effect;
    effect.uid = reply.uid;
    effect.b_id = reply.b_id;
    (boosterType.IsObstacle() ? target->effected_obstacles : target->effected_boosters).append(effect);
    if (user) {
        user->selected_boosters.append(reply.b_id);
        mPlayers->GetPlayerLayout(user->uid)->RefreshSelectedBoosters();
    }

    if (user && user->IsMyPlayer()) {
        mUnanswered.removeOne(reply.b_id);
        ShowMyUse(boosterType, *target);
        mSlots->OnBoughtBooster(boosterType);
        mSlots->CheckBoostersInteractable(*user);
    } else {
        if (target->IsMyPlayer() && user)
            ShowUseOnMe(boosterType, user->uid);
        AddBooster(boosterType, target->uid, boosterType.IsPositive() ? 0 : 1);
    }

    if (mSelectedBooster == BoosterType::NONE)
        return;
    // This use may have changed the price or filled a limit: with a limit of 2, a player who has
    // just taken his second obstacle is no target any more.
    if (mSlots->GetBoosterLayout(mSelectedBooster.GetId())->IsCanUse() && !TurnLimits::HasUsedAll(*mMatchData->GetMyPlayer()))
        ShowTargets();
    else
        Deselect();
}

void BoosterUse::ShowMyUse(const BoosterType& boosterType, const Player& target)
{
    if (BoosterLayout* slot = mSlots->GetBoosterLayout(boosterType.GetId()))
        slot->SetUnSelected();
    const BoosterPanelPlayerLayout* card = mPlayers->GetPlayerLayout(target.uid);
    const auto land = [this, boosterType, card] { mMyAnimation.SendToTarget(boosterType, card->GetAvatar(), card->GetBoosterPoint(boosterType.IsPositive()), 0.7); };
    // The flight of a positive booster starts after 0.3 with a duration of 0.7, and the card gets
    // the booster at 1.1. An obstacle sets off at once, so its card follows at 0.8.
    if (boosterType.IsPositive()) {
        BaseUtilityController::PlaySound(boosterType);
        Tween::Delay(mPhase.get(), 0.3, land);
        AddBooster(boosterType, target.uid, 1.1);
    } else {
        land();
        BaseUtilityController::PlaySound(Audio::BOOSTER_COMMON_NEGATIVE);
        AddBooster(boosterType, target.uid, 0.8);
    }
}

void BoosterUse::ShowUseOnMe(const BoosterType& boosterType, const QString& actedUid)
{
    BaseUtilityController::VibrateDevice();
    BaseUtilityController::PlaySound(boosterType);
    BoosterPanelPlayerLayout* from = mPlayers->GetPlayerLayout(actedUid);
    const BoosterPanelPlayerLayout* to = mPlayers->GetPlayerLayout(mMatchData->GetMyPlayer()->uid);
    from->ChangeDevilUI(true);
    if (boosterType.IsObstacle())
        mHints->OnObstacleReceived();
    // This icon isn't kept in mMyAnimation, so the player's own waiting icon stays where it is. It
    // removes itself on arrival.
    BoosterThrowingAnimation::Create(mPanel, from->GetAvatar().WorldPosition())
        ->SetVisuals(AppContent::GetBoosterSprite(boosterType.GetId()))
        ->GoToTarget(to->GetBoosterPoint(boosterType.IsPositive()).WorldPosition(), {}, true, true, 2, 1);
}

void BoosterUse::AddBooster(const BoosterType& boosterType, const QString& uid, double delay)
{
    Tween::Delay(mPhase.get(), delay, [this, boosterType, uid] {
        mPlayers->GetPlayerLayout(uid)->AddBooster(AppContent::GetBoosterSprite(boosterType.GetId()), boosterType.IsPositive());
    });
}

void BoosterUse::OnRefused(int boosterId)
{
    if (mUnanswered.isEmpty())
        return;
    // An id that isn't waiting, such as 0, is taken to mean the oldest request: with 4 and 7
    // waiting, 0 refuses 4 and leaves 7.
    if (!mUnanswered.removeOne(boosterId))
        boosterId = mUnanswered.takeFirst();
    const BoosterType boosterType = BoosterType::GetById(boosterId);
    mMyAnimation.Die(boosterType);
    mSlots->GetBoosterLayout(boosterId)->SetUnSelected();
    mSlots->RefreshPrices();
}
