/*
 * Runs the screen between two questions, where players use boosters on each other. Touches, events
 * and server messages arrive here and are passed on to mUse, mHints, the slots, the cards and the
 * chat. SetData must come before the Prepare methods, which read mMatchData. A phase opens with
 * PrepareForNextBoosterSelection and closes when the question panel opens; mIsOpen and boosterUsed
 * are reset there.
 */
#include "boosters/BoosterPanel.h"
#include "app/AnalyticsManager.h"
#include "app/App.h"
#include "boosters/AutoBoosterLayout.h"
#include "boosters/BoosterPanelHeaderLayout.h"
#include "boosters/BoosterPlayersLayout.h"
#include "boosters/BoosterSlotsLayout.h"
#include "engine/Input.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include "match/BoosterChatPanel.h"
#include "match/GameSceneController.h"
#include "match/MatchChatLayout.h"
#include "protocol/MatchMessages.h"
#include "protocol/WebSocketDataType.h"

void BoosterPanel::OnAwake()
{
    BaseController::OnAwake();
    // Created before mUse, which is given a pointer to it.
    mHints = std::make_unique<BoosterHints>(View(this), mSlots.Get(), mPlayers.Get());
    mUse = std::make_unique<BoosterUse>(View(this), myBoosterAnimMidTarget, mSlots.Get(), mPlayers.Get(), mHints.get());
}

void BoosterPanel::SetListeners()
{
    BaseController::SetListeners();
    btnOpenBoosterChat.OnClick([this] { OpenChat(); });
    // The open chat lies over the cards; once it closes, the cards come to the front again.
    mChat->OnOpenChanged([this](bool isOpen) { (isOpen ? View(mChat) : View(mPlayers)).SetAsLastSibling(); });
}

void BoosterPanel::OnStart()
{
    BaseController::OnStart();
    AnalyticsManager::Instance()->PanelOpen("game_booster_panel_open");
}

// ---- The match and its phases

void BoosterPanel::SetData()
{
    const User& me = App::Instance()->GetMyUser();
    mMatchData = App::Instance()->GetMatchData();
    mUse->SetData(mMatchData);
    mHeaderLayout->SetData(me.gemCount, me.coinCount);
}

void BoosterPanel::PrepareForNewGame()
{
    mPlayers->PrepareForNewGame(mMatchData);
    mSlots->ResetUI();
}

void BoosterPanel::PrepareForNextBoosterSelection()
{
    mIsOpen = true;
    mUse->Reset();
    mSlots->PrepareBoosters(mMatchData->IsTutorialMatch());
    mSlots->CheckBoostersInteractable(*mMatchData->GetMyPlayer());
    mPlayers->PrepareForPhase(mMatchData);
    // Comes after the slots and cards are prepared: if obstacles already lie on the player, a
    // reminder may start at once, and it asks which slots can be used.
    mHints->OnPhaseBegan(mGameSceneController, mMatchData, App::Instance()->GetGameStateData()->questionCount);
    StartTimer();
}

void BoosterPanel::PrepareForReconnection()
{
    PrepareForNewGame();
    if (App::Instance()->GetGameStateData()->gameState == GameState::BOOSTER) {
        // Must run before the preparation, as the hints read the player's selected_boosters to see
        // whether he has acted in this phase.
        CountUses();
        PrepareForNextBoosterSelection();
    } else {
        // Outside the booster phase only the slots are filled; timer and hints wait for the next
        // phase.
        mSlots->PrepareBoosters(mMatchData->IsTutorialMatch());
    }
    mSlots->OnReconnection(*mMatchData->GetMyPlayer());     // the prices of this phase, or of the next one
}

// Forgets what acted on the last question.
void BoosterPanel::ClearTurn()
{
    usedBoosters.clear();
    for (Player& player : mMatchData->players) {
        player.selected_boosters.clear();
        player.effected_boosters.clear();
        player.effected_obstacles.clear();
    }
}

// Finds out who has used what, from the boosters that act on each player.
void BoosterPanel::CountUses()
{
    // Starts from empty lists, so that calling it again doesn't count a use twice.
    for (Player& player : mMatchData->players)
        player.selected_boosters.clear();
    for (const Player& target : mMatchData->players) {
        for (const EffectedBooster& effect : target.GetEffects()) {
            // If B's booster 5 acts on A, 5 is added to B's list. A user who isn't among the
            // players is skipped.
            if (Player* user = mMatchData->GetPlayer(effect.uid))
                user->selected_boosters.append(effect.b_id);
        }
    }
}

void BoosterPanel::StartTimer()
{
    const GameStateData& phase = *App::Instance()->GetGameStateData();
    // The remaining time is worked out from the moment the phase was updated, so a player who
    // comes back late doesn't get the full time. The stage is the coming question: after 2
    // finished ones it is 3.
    mTimerLayout->AddListener(this)
        ->SetStartRemainingTime(TimerLayout::GetRemainingTime(phase.updatedTime, mMatchData->boostTime), mMatchData->boostTime)
        ->SetStage(phase.questionCount + 1)
        ->StartTimer(mMatchData->boostTime);
}

void BoosterPanel::OnPhaseEnded()
{
    mTimerLayout->PauseTimerAnimation();        // the countdown must not tick on into the question
    mHints->OnPhaseEnded();
    mUse->Reset();
    mBoosterChatPanel->Hide();
    mChat->CloseWithPhase();
    // Taken and reset before the early return below, so that a use can't count for the next phase.
    // The delayed call gets the value, as the member is already false by then.
    const bool wasUsed = std::exchange(boosterUsed, false);
    if (!std::exchange(mIsOpen, false))         // the phase was never on the screen, as the answers were still being revealed
        return;
    Tween::Delay(this, 1, [wasUsed] {           // when the question has opened: writing a file may take longer than a frame
        // Counts phases in a row without a use: 3 becomes 4, and a use sets it back to 0.
        App::Instance()->SetNotUsedBoosterCount(wasUsed ? 0 : App::Instance()->GetNotUsedBoosterCount() + 1);
    });
}

// ---- Touches, events and messages

void BoosterPanel::OnUpdate()
{
    BaseController::OnUpdate();
    if (Input::WentPointerDown())
        mUse->OnPointerDown(Input::PressPosition());
}

void BoosterPanel::OnEventReceive(int e, const QVariantList& datas)
{
    BaseController::OnEventReceive(e, datas);
    App::USER_DATA_CHANGED_EVENT.On(e, datas, [this](const UserDataChanged& change) {
        change.setValuesInstantly ? mHeaderLayout->UpdateWithoutAnim(change.newUser) : mHeaderLayout->UpdateWithAnim(change.newUser);
    });
    AutoBoosterLayout::AUTO_BOOSTER_REQUEST_SENT_EVENT.On(e, datas, [this](int boosterId, QPointF from) { mUse->OnAutoBoosterSent(boosterId, from); });
    if (e == BoosterChatPanel::CHAT_PANEL_CLOSED_EVENT)
        mBoosterChatPanel->HideImmediately();
    else if (e == GameSceneController::QUESTION_PANEL_OPENING_EVENT)
        OnPhaseEnded();
}

void BoosterPanel::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data)
{
    BaseController::OnWebSocketDataReceive(dataType, data);
    // Until SetData has run there is no match to which a message could be applied.
    if (!mMatchData)
        return;
    // The turn is cleared when the phase is announced, not when the panel opens. Uses that arrive
    // in between, while answers are still being revealed, are thus kept.
    if (const auto phase = As<NextStateResponse>(data); phase && phase->game_status == GameState::BOOSTER)
        ClearTurn();
    else if (const auto used = As<PlayerUsedBoosterResponse>(data))
        OnBoosterUsed(*used);
    else if (const auto message = As<PlayerSentMatchMessageResponse>(data))
        ShowMessage(*message);
}

void BoosterPanel::OnBoosterUsed(const PlayerUsedBoosterResponse& reply)
{
    if (reply.IsInstantBooster())           // the question screen shows these
        return;
    // Or-ed, so that a rival's later use doesn't wipe out the player's own.
    boosterUsed |= reply.uid == App::Instance()->GetMyUser().uid;
    mUse->OnBoosterUsed(reply);
    // NO_OPTION, because no answer is removed by the boosters that get this far.
    usedBoosters.append({reply.uid, reply.to, reply.GetBoosterType(), NO_OPTION, {}});
    AnalyticsManager::Instance()->LogEvent("game_booster_used", reply.GetBoosterType().GetDescription());
}

void BoosterPanel::OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error)
{
    BaseController::OnWebSocketErrorDataReceived(data, dataType, error);
    if (dataType != WebSocketDataType::PLAYER_USED_BOOSTER_RESPONSE)
        return;
    // The data may be missing or of another type; the refusal is still passed on then, with 0 as
    // the id.
    const auto refused = RawAs<PlayerUsedBoosterResponse>(data);
    mUse->OnRefused(refused ? refused->b_id : 0);
}

// ---- Chat

void BoosterPanel::ShowMessage(const PlayerSentMatchMessageResponse& message)
{
    BoosterPanelPlayerLayout* card = mPlayers->GetPlayerLayout(message.uid);
    if (!card)
        return;
    // While a target is being chosen, the order of the cards is left alone.
    if (!mPlayers->IsChoosingTarget())
        View(card).SetAsLastSibling();          // the words lie over the neighbours' cards
    const GameStateData* phase = App::Instance()->GetGameStateData();       // null while the player is just coming back
    // ShowMessage stands first in the condition, so the words appear in any state. Only the sound
    // depends on the message being shown and the booster phase running.
    if (MatchChatLayout::ShowMessage(card, message) && phase && phase->gameState == GameState::BOOSTER)
        PlaySound(message.type == MessageType::REACTION ? Audio::SEND_STICKER : Audio::SEND_EMOJI);
}

void BoosterPanel::OpenChat()
{
    PlaySound(Audio::BUTTON_CLICK);
    mBoosterChatPanel->SetCancelable<BoosterChatPanel>(true, true, false);
    mBoosterChatPanel.SetAsLastSibling();
    // Set before Show, so that it already holds when the panel opens.
    mBoosterChatPanel->isOnlyKeyboard = true;
    mBoosterChatPanel->Show(0);
}

QML_CLASS(BoosterPanel)
#include "moc_BoosterPanel.cpp"
