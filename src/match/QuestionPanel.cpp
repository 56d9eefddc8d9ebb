#include "match/QuestionPanel.h"
#include "app/AnalyticsManager.h"
#include "app/AppMatches.h"
#include "engine/QmlClass.h"
#include "match/MatchChatLayout.h"
#include "match/PlayerStripLayout.h"
#include "match/QuestionBoostersLayout.h"
#include "match/QuestionPanelPlayerLayout.h"
#include "protocol/MatchMessages.h"
#include "protocol/WebSocketDataType.h"
#include "ui/question/AnswersLayout.h"
#include "ui/question/QuestionCard.h"

void QuestionPanel::OnAwake()
{
    BaseController::OnAwake();
    mReveal = std::make_unique<AnswerReveal>(mPlayers.Get(), mAnswers.Get(), mTimerLayout.Get());
    mHints = std::make_unique<QuestionHints>(this);
    mBoosters->SetParts(mPlayers.Get(), mAnswers.Get());
    mChat->OnOpenChanged([this](bool isOpen) { mBoosters->OnChatOpenChanged(isOpen); });
    mAnswers->OnAnswerChosen([this](int option) {
        mBoosters->DisableInteractions();
        AnswerRequest request;
        request.answer = option;
        SendWebSocketData(request);         // PlayerAnsweredResponse comes back, to every player
    });
}

void QuestionPanel::OnStart()
{
    BaseController::OnStart();
    AnalyticsManager::Instance()->PanelOpen("game_question_panel_open");
}

// ---- The match and its questions

void QuestionPanel::PrepareForNewGame()
{
    mReveal->Stop();
    mMatchData = AppMatches::Instance()->GetMatchData();
    mPlayers->PrepareForNewGame(mMatchData);
    mBoosters->PrepareForNewGame();
    CloseChat();                    // also forgets that the drawer was open in the match before
}

void QuestionPanel::SetData(const QList<UsedBoosterData>& usedBoosterDatas)
{
    mReveal->Stop();
    mMatchData = AppMatches::Instance()->GetMatchData();
    if (const GameStateData* state = AppMatches::Instance()->GetGameStateData())
        mGameStateData = *state;
    mPlayers->SetData(mMatchData);
    mBoosters->SetData(mMatchData, usedBoosterDatas);
}

void QuestionPanel::PrepareForNextQuestion(bool isReconnection)
{
    mPlayers->PrepareForNextQuestion();
    if (mChat->IsOpen())            // the drawer is still open if the reveal was cut short
        CloseChat();
    mAmIAnswered = mIsOver = false;
    if (!mGameStateData.question)
        return;
    Question question = *mGameStateData.question;
    question.text.prepend(QString("%1 / %2. ").arg(mGameStateData.questionCount + 1).arg(mMatchData->totalQuestions));
    mQuestion->SetData(question, !isReconnection);      // a player who comes back may have rated it already
    mAnswers->SetData(question.options);
    mBoosters->PrepareForNextQuestion();
    StartTimer();
    mHints->PrepareForNextQuestion(isReconnection);
}

void QuestionPanel::StartTimer()
{
    const double remaining = TimerLayout::GetRemainingTime(mGameStateData.updatedTime, mMatchData->playTime);
    mTimerLayout->AddListener(this)->SetStartRemainingTime(remaining, mMatchData->playTime)->StartTimer(mMatchData->playTime);
    if (remaining <= 0)
        OnTimeIsOver();
}

void QuestionPanel::OnTimeIsOver()
{
    mIsOver = true;
    mHints->CloseTutorials();
    mAnswers->Close();
    mBoosters->DisableInteractions();
}

void QuestionPanel::AddUsedBoostersToPlayerLayouts()
{
    mBoosters->AddUsedBoostersToPlayerLayouts(usedBoosters);
}

void QuestionPanel::StartPlayersAnsweredAnimation(const QList<PlayerAnswer>& summary, std::function<void()> onComplete)
{
    OnTimeIsOver();
    mReveal->Start(mMatchData, usedBoosters, summary, std::move(onComplete));
}

void QuestionPanel::CloseChat()
{
    mChat->CloseWithPhase();
}

// ---- Back in a running match

void QuestionPanel::PrepareForReconnection()
{
    mBoosters->PrepareForReconnection();
    if (mGameStateData.gameState != GameState::QUESTION)
        return;
    PrepareForNextQuestion(true);
    AddUsedBoostersToPlayerLayouts();
    for (const Player& player : mMatchData->players) {
        if (!player.acted_in_turn)
            continue;
        mPlayers->GetPlayerLayout(player.uid)->ResetBoosterUI();
        mPlayers->AddAnsweredPlayerAvatarToTimer(player.uid, mTimerLayout->GetFillHandle().WorldPosition());
        if (player.IsMyPlayer()) {
            AnalyticsManager::Instance()->Score("answer_remaining_time_?", player.last_rem_time);
            mTimerLayout->LockPoint(player.last_rem_time);
            mAnswers->Mark(player.last_answer);
            mBoosters->DisableInteractions();
            mAmIAnswered = true;
        } else {
            mAnswers->AddPlayer(player.last_answer, player, mPlayers->GetPlayerLayout(player.uid)->GetCircleColor());
        }
    }
    ShowPlayersOnAnswers();
}

// ---- Answers

void QuestionPanel::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data)
{
    BaseController::OnWebSocketDataReceive(dataType, data);
    if (!mMatchData)
        return;
    if (const auto message = As<PlayerSentMatchMessageResponse>(data))
        MatchChatLayout::ShowMessage(mPlayers->GetPlayerLayout(message->uid), *message);
    const auto answer = As<PlayerAnsweredResponse>(data);
    const Player* player = answer ? mMatchData->GetPlayer(answer->uid) : nullptr;
    if (!player)
        return;
    mPlayers->GetPlayerLayout(answer->uid)->ResetBoosterUI();
    mPlayers->AddAnsweredPlayerAvatarToTimer(answer->uid, mTimerLayout->GetFillHandle().WorldPosition());
    player->IsMyPlayer() ? HandleAnswerResponse(*answer) : HandlePlayerAnsweredResponse(*answer);
}

void QuestionPanel::OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error)
{
    BaseController::OnWebSocketErrorDataReceived(data, dataType, error);
    if (dataType != WebSocketDataType::ANSWER_REQUEST || mAmIAnswered || mIsOver)
        return;
    mAnswers->Unmark();         // the player can choose again
    mBoosters->EnableInteractions();
}

void QuestionPanel::HandleAnswerResponse(const PlayerAnsweredResponse& response)
{
    AnalyticsManager::Instance()->LogEvent("player_answered_question_time", double(mMatchData->playTime - response.rem_time));
    for (const auto& card : mPlayers->GetPlayerLayouts())
        card->ChangeDevilUI(false);
    mTimerLayout->LockPoint(response.rem_time);
    mAnswers->Mark(response.answer);
    mAnswers->ShowPlayers();
    mBoosters->DisableInteractions();
    mAmIAnswered = true;
    mChat->OnAnswered();
    mHints->ShowTimerTutorial();
}

void QuestionPanel::HandlePlayerAnsweredResponse(const PlayerAnsweredResponse& response)
{
    const QuestionPanelPlayerLayout* card = mPlayers->GetPlayerLayout(response.uid);
    mAnswers->AddPlayer(response.answer, *card->GetPlayer(), card->GetCircleColor());
    ShowPlayersOnAnswers();
}

// What others have chosen shows only to a player who has answered, or has used the booster SEE_ANSWERS.
void QuestionPanel::ShowPlayersOnAnswers()
{
    if (mAmIAnswered || mBoosters->IsSeeAnsweredBoosterUsed())
        mAnswers->ShowPlayers();
}

QML_CLASS(QuestionPanel)
#include "moc_QuestionPanel.cpp"
