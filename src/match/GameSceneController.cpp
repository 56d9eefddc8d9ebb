#include "match/GameSceneController.h"
#include "app/AnalyticsManager.h"
#include "app/App.h"
#include "boosters/BoosterPanel.h"
#include "boosters/obstacles/AnswerObstacles.h"
#include "core/Strings.h"
#include "economy/AdManager.h"
#include "economy/HeaderAnimPanel.h"
#include "engagement/ReminderManager.h"
#include "engagement/TutorialPanel.h"
#include "engine/Device.h"
#include "engine/QmlClass.h"
#include "engine/Stage.h"
#include "match/GameEndPanel.h"
#include "match/GameEndPopup.h"
#include "match/OpponentSearchPanel.h"
#include "match/QuestionPanel.h"
#include "match/lobby/LobbyPanel.h"
#include "profile/ProfilePanelNew.h"
#include "protocol/LobbyMessages.h"
#include "protocol/MatchMessages.h"
#include "protocol/ProfileMessages.h"
#include "protocol/SessionMessages.h"
#include "social/chat/MessagesPageController.h"
#include "social/chat/PrivateChatPanel.h"
#include "startup/MaintenancePanel.h"
#include <QQmlEngine>

void GameSceneController::OnAwake()
{
    BaseSceneController::OnAwake();
    PlaySound(Audio::OPPONENT_SEARCH_LOOP);
    for (const View& panel : mPanels.Children())
        panel.SetCanvasVisibility(false);           // BringForward() shows it; a hidden panel hears the server, too
    mQuestionPanel->mGameSceneController = mBoosterPanel->mGameSceneController = this;
    // The first call of these takes long. It is made now, not when the first booster is thrown or the results open.
    AppContent::GetIdleBoosterSprites();
    View(GameEndPopup::Create(mPanels)).Destroy();
}

void GameSceneController::OnStart()
{
    BaseSceneController::OnStart();
    Device::SetKeepAwake(true);
    App* app = App::Instance();
    mMatchData = app->GetMatchData();
    const bool isComingBack = app->IsReconnectingToGame() && mMatchData;
    app->SetIsReconnecting(false);
    if (isComingBack) {
        ReconnectToGame();
        return;
    }
    if (app->GetLobbyData()) {
        mLobbyPanel->SetData(false);
        OpenLobby(0);
    } else {
        StartSearch(0);
    }
    if (mMatchData && mMatchData->state == AppState::NOT_STARTED)       // the match was created while the scene was loading
        OnMatchCreated();
}

void GameSceneController::OnDestroyed()
{
    BaseSceneController::OnDestroyed();
    Device::SetKeepAwake(false);
    ++mPhase;           // a reveal that ends before the scene is deleted opens nothing
    if (mIsSearching && !mIsBeginningAnew)      // the player leaves for the shop or a duel: the match would begin without him
        SendWebSocketData(WebSocketDataType::CANCEL_FIND_MATCH_REQUEST);
    const bool isLast = mMatchData && (IsScripted() || mMatchData->state == AppState::ENDED);      // nobody comes back to this match
    if (isLast && App::Instance()->GetMatchData() == mMatchData)
        App::Instance()->SetMatchData({});
}

void GameSceneController::BringForward(BaseLayout* panel, double time)
{
    panel->SetCancelable<BaseLayout>(false, true, true);
    View(panel).SetAsLastSibling();
    panel->Show(time);
}

// ---- Messages and events

void GameSceneController::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data)
{
    BaseSceneController::OnWebSocketDataReceive(dataType, data);
    if (dataType == WebSocketDataType::CANCEL_FIND_MATCH_RESPONSE) {
        if (std::exchange(mIsSearching, false))         // false: the rivals were found before the search could be cancelled
            StartScene(Scenes::MAIN, true);
    } else if (const auto level = As<LevelUpResponse>(data)) {
        ReminderManager::Instance()->LevelUp({level->new_level, level->reward});
    } else if (As<LobbyDataResponse>(data) && dataType == WebSocketDataType::JOIN_LOBBY_RESPONSE) {
        mLobbyPanel->SetData(true);
    } else if (const auto maintenance = As<MaintenanceResponse>(data)) {
        MaintenancePanel::Create(GetSafeArea())->SetData(maintenance->ends_at)->SetCancelable<MaintenancePanel>(false, true)->Show();
    } else if (const auto profile = As<GetProfileResponse>(data)) {
        if (!App::Instance()->IsResumeProfileResponse() && !(mMatchData && mMatchData->state == AppState::IN_PLAY))      // not over a match that has begun
            ProfilePanelNew::Open(profile->GetUser());
    } else if (const auto booster = As<PlayerUsedBoosterResponse>(data)) {
        OnBoosterUsed(*booster);
    } else if (!App::Instance()->GetMatchData()) {
        return;                     // the player has just come back: App is reading the whole match
    } else if (As<MatchCreatedResponse>(data)) {
        mMatchData = App::Instance()->GetMatchData();
        OnMatchCreated();
    } else if (As<GameStartedResponse>(data)) {
        OnGameStarted();
    } else if (const auto phase = As<NextStateResponse>(data)) {
        OnNextState(*phase);
    } else if (const auto end = As<GameEndResponse>(data)) {
        OnGameOver(end->players, end->summary);
    }
}

void GameSceneController::OnEventReceive(int e, const QVariantList& datas)
{
    BaseSceneController::OnEventReceive(e, datas);
    if (e == OpponentSearchPanel::MATCH_CREATED_ANIMATION_ENDED_EVENT || e == LobbyPanel::LOBBY_MATCH_CREATED_ANIMATION_ENDED_EVENT) {
        searchAnimCompleted = true;
        CheckReadyToStart();
    } else if (e == GameEndPanel::NEW_GAME_SEARCHING) {
        if (mMatchData && mMatchData->state != AppState::ENDED)     // the next match was created before this event came
            return;
        mMatchData.reset();                             // after the scripted match, OnPause would otherwise let the search run on
        App::Instance()->SetMatchData({});
        SearchAgain();
    } else if (e == GameEndPanel::GAME_END_PANEL_BACK_TO_LOBBY) {
        if (App::Instance()->GetLobbyData()) {
            OpenLobby(0.5);
        } else {                                        // the lobby has closed while the player was away
            App::Instance()->SetMatchData({});
            TellAndLeave(Strings::JOIN_LOBBY_RESPONSE_LOBBY_NOT_FOUND_ALERT);
        }
    } else if (e == AnswerObstacles::CLEANING_EVENT) {
        CancelTutorialDelays();
    } else if (e == App::GAME_SCENE_ON_RESUME_EVENT) {
        OnResumed();
    } else if (e == App::GAME_SCENE_MATCH_GONE_EVENT) {
        OnMatchGone();
    }
    AppEvents::CHAT_SESSION_MESSAGES_RESPONSE_EVENT.On(e, datas, PrivateChatPanel::OnMessagesArrived);
    MessagesPageController::GET_EXIST_CHAT_SESSION_MESSAGES_EVENT.On(e, datas, PrivateChatPanel::Open);
    App::ANIMATE_HEADER_WITH_ANIM_EVENT.On(e, datas, HeaderAnimPanel::HeaderAnim);
}

// ---- Before the match

void GameSceneController::StartSearch(double time)
{
    mIsSearching = true;
    mIsInLobby = mIsOver = false;
    mOpponentSearchPanel->ResetUI();
    BringForward(mOpponentSearchPanel.Get(), time);
}

void GameSceneController::SearchAgain()
{
    PlaySound(Audio::OPPONENT_SEARCH_LOOP);
    mOpponentSearchPanel->ResetMyUserData();
    StartSearch(0.5);
}

void GameSceneController::OpenLobby(double time)
{
    mIsInLobby = true;
    mIsSearching = mIsOver = false;
    PlaySound(Audio::OPPONENT_SEARCH_LOOP);
    BringForward(mLobbyPanel.Get(), time);
}

void GameSceneController::OnMatchCreated()
{
    ++mPhase;
    mQuestionPanel->StopReveal();
    if (mIsOver) {                              // the results of the match before are still shown, or are about to be
        SendEvent(GameEndPanel::GAME_END_PANEL_FRIENDLY_GAME_ENDED);
        if (!mMatchData->isFriendly)
            SearchAgain();
    }
    mUsedBoosterDatas.clear();
    mIsSearching = false;
    mIsOver = mIsPrepared = false;
    imagesLoaded = searchAnimCompleted = false;
    App::Instance()->LoadImageQuestionTextures([scene = QPointer(this), match = mMatchData] {
        if (!scene || scene->mMatchData != match)
            return;
        scene->imagesLoaded = true;
        scene->CheckReadyToStart();
    });
    if (!mMatchData->isFriendly) {
        SendEvent(GAME_SCENE_MATCH_CREATED_EVENT);
        return;
    }
    if (!mIsInLobby)
        OpenLobby(0.5);
    SendEvent(FRIENDLY_MATCH_CREATED_EVENT, mMatchData->friendlyBetType, mMatchData->category);
}

void GameSceneController::CheckReadyToStart()
{
    const auto& match = App::Instance()->GetMatchData();        // null while the player is away
    if (!imagesLoaded || !searchAnimCompleted || !match || match->state != AppState::NOT_STARTED)
        return;
    PrepareMatch();         // now, while nothing moves, not when the first question opens
    SendWebSocketData(WebSocketDataType::READY_TO_START_REQUEST);
}

// ---- The phases of the match

void GameSceneController::OnGameStarted()
{
    ++mPhase;
    mIsInLobby = false;
    CloseCovers();                              // closes dialogs that were opened in the lobby
    AnalyticsManager::Instance()->LogEvent("game_started");
    if (!mIsPrepared)
        PrepareMatch();
    mQuestionPanel->SetData(mUsedBoosterDatas);
    WhenPictureIsThere([this] {
        mQuestionPanel->PrepareForNextQuestion(false);
        BringForward(mQuestionPanel.Get(), 0.5);
        PlaySound(Audio::GAME_LOOP);
    });
}

void GameSceneController::PrepareMatch()
{
    mIsPrepared = true;
    mQuestionPanel->PrepareForNewGame();
    mBoosterPanel->SetData();
    mBoosterPanel->PrepareForNewGame();
    tutorialStates.clear();
}

void GameSceneController::OnNextState(const NextStateResponse& reply)
{
    ++mPhase;
    if (!mIsPrepared)               // the match started while the connection was lost
        PrepareMatch();
    if (reply.game_status == GameState::QUESTION)
        OpenNextQuestion();
    else
        Reveal(reply.summary, [this] { OpenBoosterPhase(); });
}

void GameSceneController::OpenNextQuestion()
{
    SendEvent(QUESTION_PANEL_OPENING_EVENT);
    mQuestionPanel->usedBoosters = mBoosterPanel->usedBoosters;
    mQuestionPanel->SetData(mUsedBoosterDatas);
    mQuestionPanel->PrepareForNextQuestion(false);
    mQuestionPanel->AddUsedBoostersToPlayerLayouts();
    BringForward(mQuestionPanel.Get(), 0.5);
    for (Player& player : mMatchData->players) {
        player.selected_boosters.clear();
        player.effected_boosters.clear();
        player.effected_obstacles.clear();
    }
    mUsedBoosterDatas.clear();
}

void GameSceneController::OpenBoosterPhase()
{
    mQuestionPanel->CloseChat();
    mBoosterPanel->SetData();
    mBoosterPanel->PrepareForNextBoosterSelection();
    BringForward(mBoosterPanel.Get(), 0.5);
}

void GameSceneController::OnBoosterUsed(const PlayerUsedBoosterResponse& reply)
{
    if (!reply.IsInstantBooster())
        mUsedBoosterDatas.append({reply.uid, reply.to, reply.GetBoosterType(), reply.removed_option, {}});
}

// If another phase begins during the reveal, `onComplete` isn't called.
void GameSceneController::Reveal(const QList<PlayerAnswer>& summary, std::function<void()> onComplete)
{
    mQuestionPanel->StartPlayersAnsweredAnimation(summary, [this, phase = mPhase, onComplete] {
        if (phase == mPhase)
            onComplete();
    });
    // Collecting the QML engine's garbage takes half a frame: better between two answers than when a panel opens.
    Tween::Delay(this, 0.3, [] { Stage::Engine()->collectGarbage(); });
}

void GameSceneController::OnGameOver(const QList<DeltaTrophyData>& players, const QList<PlayerAnswer>& summary)
{
    ++mPhase;
    mIsOver = true;
    if (!mIsPrepared)
        PrepareMatch();
    Reveal(summary, [this, players] { OpenResults(players); });
}

void GameSceneController::OpenResults(const QList<DeltaTrophyData>& players)
{
    mQuestionPanel->CloseChat();
    IsScripted() ? mGameEndPanel->SetTutorialGameEndData(mMatchData) : mGameEndPanel->SetGameEndData({players}, mMatchData);
    mGameEndPanel->UpdateUI();
    BringForward(mGameEndPanel.Get(), 0.5);
    VibrateDevice();
    if (IsScripted())
        return;
    ReminderManager::Instance()->CheckGameEndReminders();
    if (!AdManager::Instance()->ShowInterstitialIfNeed("game_end_go_home", ModeType::TRIVIA_BATTLE))
        ReminderManager::Instance()->CheckGameEndOffers();
}

// Opens a question once its picture is loaded. The pictures of the other questions are loaded meanwhile.
void GameSceneController::WhenPictureIsThere(std::function<void()> open)
{
    App* app = App::Instance();
    const auto& question = app->GetGameStateData()->question;
    const bool isMissing = question && question->type == QuestionType::IMAGE && !app->IsQuestionTextureLoaded(question->img_url);
    if (!isMissing)
        open();
    app->LoadImageQuestionTextures([scene = QPointer(this), phase = mPhase, isMissing, open] {
        if (isMissing && scene && scene->mPhase == phase)
            open();
    });
}

// ---- Hints

void GameSceneController::ShowTutorialWhenFree(TutorialState state, double delay, std::function<bool()> isBusy, std::function<void()> show)
{
    const auto isLate = [this] {
        constexpr double TOO_LATE = 3;
        const GameStateData* phase = App::Instance()->GetGameStateData();
        return !phase || TimerLayout::GetRemainingTime(phase->updatedTime, phase->gameState == GameState::QUESTION ? mMatchData->playTime : mMatchData->boostTime) < TOO_LATE;
    };
    Tween::Cancel(tutorialDelayRefs.value(state));
    tutorialDelayRefs[state] = TutorialPanel::WhenFree(this, delay, [=] { return isLate() || isBusy(); }, std::move(show));
}

void GameSceneController::SetTutorialShown(TutorialState state)
{
    App::Instance()->SetFreeTutorialState(state);
    tutorialStates.insert(state);
}

void GameSceneController::CancelTutorialDelays()
{
    for (const int delay : std::as_const(tutorialDelayRefs))
        Tween::Cancel(delay);
}

QML_CLASS(GameSceneController)
#include "moc_GameSceneController.cpp"
