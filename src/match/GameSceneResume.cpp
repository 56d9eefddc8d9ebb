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
        app->ReturnToMatch();       // the scene is loaded again when the answer comes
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
        if (!mMatchData->isFriendly)        // a friendly match opens in its lobby, without a search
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
        mUsedBoosterDatas.clear();      // they act on the question that is open, not on the next one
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
            if (player.IsMyPlayer() || !effect.GetBoosterType().IsInstant())        // instant boosters of others change only their own screens
                mUsedBoosterDatas.append({effect.uid, player.uid, effect.GetBoosterType(), effect.remove_option, effect.joker});
        }
    }
}

// Called when App has read the match or the lobby again after an absence. The lobby and the results stay on the screen; for a
// running match, or after a search, the scene is loaded again.
void GameSceneController::OnResumed()
{
    App* app = App::Instance();
    const auto& match = app->GetMatchData();
    const bool isMatchRunning = match && match->state != AppState::ENDED && app->IsReconnectingToGame();       // the match was just read, it isn't the one before
    mIsBeginningAnew = isMatchRunning || (!mIsOver && !mIsInLobby);
    if (mIsBeginningAnew)
        StartScene(Scenes::GAME, true);
    else
        app->SetIsReconnecting(false);
}

// Called when the match or the lobby is gone from the server. Results stay on the screen; from anything else the player is told
// and led home.
void GameSceneController::OnMatchGone()
{
    if (IsScripted() || std::exchange(mIsOver, true))
        return;
    ++mPhase;
    App::Instance()->SetMatchData({});          // the next search would take it for its own match
    if (!mMatchData && !mIsInLobby) {           // the player was still searching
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
    if (app->GetConnection().IsCoveredByAd() || IsScripted())       // during an ad the connection stays open; a scripted match needs none
        return;
    if (mIsBeginningAnew)           // the new scene needs the match that was read for it; without it, the scene would search
        return;
    if (std::exchange(mIsSearching, false)) {           // a pause ends the search
        StartScene(Scenes::MAIN, true);
        return;
    }
    if (!mIsOver) {                 // when over, the results on the screen still need the match
        ++mPhase;                   // a reveal that is still running opens nothing when it ends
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
