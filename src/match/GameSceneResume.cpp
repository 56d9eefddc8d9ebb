#include "app/App.h"
#include "boosters/BoosterPanel.h"
#include "core/Strings.h"
#include "match/GameSceneController.h"
#include "match/QuestionPanel.h"
#include "match/lobby/LobbyPanel.h"
#include "ui/AlertPopup.h"

// The player goes away in the middle of a match, and comes back into it or finds it gone.

void GameSceneController::ReconnectToGame()
{
    App* app = App::Instance();
    if (app->IsMatchOld() && app->GetConnection().GetState() == Connection::SIGNED_IN) {
        app->ReturnToMatch();       // the scene begins anew with the answer
        return;
    }
    CollectUsedBoosters();
    const bool isInRoom = app->GetLobbyData();
    if (isInRoom)
        mLobbyPanel->SetData(true);
    if (mMatchData->state == AppState::ENDED) {
        isInRoom ? OpenLobby(0) : OnMatchGone();
        return;
    }
    if (mMatchData->state == AppState::NOT_STARTED) {
        if (!mMatchData->isFriendly)        // else it opens in the room
            StartSearch(0.5);
        OnMatchCreated();
        return;
    }
    mIsPrepared = true;
    const bool isQuestion = app->GetGameStateData()->gameState == GameState::QUESTION;
    mQuestionPanel->usedBoosters = mUsedBoosterDatas;
    mQuestionPanel->PrepareForNewGame();
    mQuestionPanel->SetData(mUsedBoosterDatas);
    mQuestionPanel->PrepareForReconnection();
    mBoosterPanel->SetData();
    mBoosterPanel->PrepareForReconnection();
    if (isQuestion)
        mUsedBoosterDatas.clear();      // else the next question shows what they do
    WhenPictureIsThere([this, isQuestion] {
        BringForward(isQuestion ? static_cast<BaseLayout*>(mQuestionPanel.Get()) : mBoosterPanel.Get(), 0);
        PlaySound(Audio::GAME_LOOP);
    });
}

void GameSceneController::CollectUsedBoosters()
{
    mUsedBoosterDatas.clear();
    for (const Player& player : mMatchData->players) {
        for (const EffectedBooster& effect : player.GetEffects()) {
            if (player.IsMyPlayer() || !effect.GetBoosterType().IsInstant())        // what others see of a question is their own matter
                mUsedBoosterDatas.append({effect.uid, player.uid, effect.GetBoosterType(), effect.remove_option, effect.joker});
        }
    }
}

// The match or the lobby is there again, with everything that happened meanwhile. The room is filled anew; else the scene begins anew.
void GameSceneController::OnResumed()
{
    App* app = App::Instance();
    const auto& match = app->GetMatchData();
    const bool isMatchRunning = match && match->state != AppState::ENDED && app->IsReconnectingToGame();       // else it is one of before
    mIsBeginningAnew = isMatchRunning || (!mIsOver && !mIsInLobby);
    if (mIsBeginningAnew)
        StartScene(Scenes::GAME, true);
    else
        app->SetIsReconnecting(false);
}

// Results stay on the screen. Whatever else is there waits for a match that no longer exists, and the player hears of it.
void GameSceneController::OnMatchGone()
{
    if (IsScripted() || std::exchange(mIsOver, true))
        return;
    ++mPhase;
    App::Instance()->SetMatchData({});          // else the next search would open it
    if (!mMatchData && !mIsInLobby) {           // he was still searching
        StartScene(Scenes::MAIN, true);
        return;
    }
    TellAndLeave(mIsInLobby ? Strings::JOIN_LOBBY_RESPONSE_LOBBY_NOT_FOUND_ALERT : Strings::GAME_SCENE_MATCH_GONE);
}

void GameSceneController::TellAndLeave(Strings message)
{
    AlertPopup::Create()
        ->SetMessage(GetString(message))
        ->SetPositiveButton(GetString(Strings::OK_BUTTON_TEXT), [] { StartScene(Scenes::MAIN, true); })
        ->SetCantCloseWithoutAnswer()
        ->SetCancelable(false)
        ->Show();
}

void GameSceneController::OnPause()
{
    BaseSceneController::OnPause();
    App* app = App::Instance();
    if (app->GetConnection().IsCoveredByAd() || IsScripted())       // an ad leaves the connection open, and everything as it is
        return;
    if (mIsBeginningAnew)           // the next scene needs what was read for it; else it would search
        return;
    if (std::exchange(mIsSearching, false)) {           // it is over
        StartScene(Scenes::MAIN, true);
        return;
    }
    if (!mIsOver) {                 // its results are still shown
        ++mPhase;                   // what waits for the answers' end has no match to open any more
        app->SetMatchData({});
    }
    app->SetLobbyData({});
    app->SetGameStateData({});
}

void GameSceneController::OnBackPressed()
{
    BaseSceneController::OnBackPressed();
    if (!mIsInLobby)
        return;
    LobbyPanel::AskToLeave();
}
