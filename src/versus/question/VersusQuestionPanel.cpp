#include "versus/question/VersusQuestionPanel.h"
#include "app/App.h"
#include "core/Strings.h"
#include "engine/QmlClass.h"
#include "protocol/WebSocketDataType.h"
#include "ui/AlertPopup.h"
#include "ui/IndicatorLayout.h"
#include "ui/question/AnswersLayout.h"
#include "ui/question/QuestionCard.h"
#include "versus/attack/VersusQuestionBoosterEffectLayout.h"
#include "versus/matchup/VersusGameEndPanel.h"
#include "versus/question/VersusAnswerReveal.h"
#include "versus/question/VersusContinueLayout.h"
#include "versus/question/VersusTimerLayout.h"

namespace {
constexpr double SCORE_ARRIVES = 1.2;           // seconds until the points reach the player's avatar

std::shared_ptr<VersusMatchData> GetMatch()
{
    return AppVersus::Instance()->GetVersusMatchData();
}
}

void VersusQuestionPanel::OnAwake()
{
    BaseController::OnAwake();
    mReveal->SetParts(mAnswers.Get(), mTimerLayout.Get(), mPlayers.Find("avMyPlayer"));
    mBoosters->SetParts(mAnswers.Get());
    mAnswers->OnAnswerChosen([this](int) {
        SendAnswerRequest();
        DisableInteractions();
    });
    mContinue->OnLeave([this] {
        Leave();
        VersusGameEndPanel::Open(true);
    });
}

void VersusQuestionPanel::OnStart()
{
    BaseController::OnStart();
    SetActionOnHide([] {
        sIsOpen = false;
        QUESTION_PANEL_HIDED_EVENT.Send();
    });
}

void VersusQuestionPanel::OnDestroyed()
{
    sIsOpen = false;
    BaseController::OnDestroyed();
}

void VersusQuestionPanel::Show(double time)
{
    BaseController::Show(time);
    sIsOpen = true;
    QUESTION_PANEL_OPENED_EVENT.Send();
}

void VersusQuestionPanel::Leave()
{
    if (!sIsOpen)
        return;
    mIsQuestionDone = mIsLeaving = true;
    mContinue->Reset();
    Hide(false);
}

// ---- A question

VersusQuestionPanel* VersusQuestionPanel::SetData(const VersusQuestion& question)
{
    const auto match = GetMatch();
    const bool isExtraLife = match->GetMyOpenExtraLife();       // an extra life's question has the number of the missed one
    mQuestionCount = match->GetMyCurrentQuestionCount() - isExtraLife;
    mIsQuestionDone = mIsReplyLost = mIsLeaving = false;
    Tween::Cancel(mAnswerTimer);
    mReveal->Reset();
    mContinue->Reset();
    mQuestion->SetData(question, true);
    mAnswers->SetData(question.options);
    StartTimer(question);
    mBoosters->SetData(question);
    return this;
}

// With an extra life: the question that replaces the missed one.
VersusQuestion* VersusQuestionPanel::GetQuestion() const
{
    const auto match = GetMatch();
    VersusQuestion* question = match ? match->GetVersusQuestionByCount(mQuestionCount) : nullptr;
    const VersusPlayer* me = question ? match->MyEntry(*question) : nullptr;
    return me && me->extra_life ? me->extra_life.get() : question;
}

void VersusQuestionPanel::StartTimer(const VersusQuestion& question)
{
    const int answerTime = AppConfig::Instance()->GetParams().v1_answer_time;
    const VersusPlayer* me = GetMatch()->MyEntry(question);
    const double remaining = TimerLayout::GetRemainingTime(me ? me->shown_at : 0, answerTime);
    mTimerLayout->AddListener(this)
        ->SetStartRemainingTime(remaining, answerTime)
        ->SetStage(GetMatch()->GetQuestionIndexByQuestionCount(mQuestionCount) + 1)
        ->StartTimer(answerTime);
    if (remaining <= 0)
        OnTimeIsOver();
}

// The countdown stood still while the game was in the background.
void VersusQuestionPanel::OnResume()
{
    BaseController::OnResume();
    const VersusQuestion* question = GetQuestion();
    if (sIsOpen && !mIsQuestionDone && question && mAnswers->GetMarkedOption() == NO_OPTION)
        StartTimer(*question);
}

// The answers stay open, as the server may still accept one.
void VersusQuestionPanel::OnTimeIsOver()
{
    mTimerLayout->LockPoint(0);
}

void VersusQuestionPanel::SendAnswerRequest()
{
    VersusAnswerRequest request;
    request.answer = mAnswers->GetMarkedOption();
    request.match_id = GetMatch()->id;
    SendWebSocketData(request);
    Tween::Cancel(mAnswerTimer);
    mAnswerTimer = Tween::Delay(this, IndicatorLayout::PATIENCE, [this] {
        if (!sIsOpen || mIsQuestionDone)
            return;
        mIsReplyLost = true;
        App::Instance()->MakeUpForAnswer();
    });
}

void VersusQuestionPanel::DisableInteractions()
{
    ALL_INTERACTIONS_ARE_DISABLED_EVENT.Send();
    mAnswers->Close();
    mTimerLayout->PauseTimerAnimation();
}

// ---- What the server says

void VersusQuestionPanel::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data)
{
    BaseController::OnWebSocketDataReceive(dataType, data);
    const auto match = GetMatch();
    if (!match)
        return;
    const auto handle = [this](const std::optional<VersusAnswer>& answer) { answer ? OnAnswered(*answer) : OnStepWithoutAnswer(); };
    if (const auto question = As<VersusAnswerNextQuestionResponse>(data)) {
        if (match->IsMyTurn())
            handle(question->answer);
    } else if (const auto state = As<VersusAnswerNextStateResponse>(data)) {
        if (match->IsMyTurn() && (match->vs_state == VersusRoundState::EXTRA_LIFE || match->vs_state == VersusRoundState::ATTACK))
            handle(state->answer);
    } else if (const auto turn = As<VersusAnswerNextTurnResponse>(data)) {
        if (turn->match_id == match->id && !match->IsMyTurn())
            handle(turn->answer);
    } else if (const auto end = As<VersusAnswerGameOverResponse>(data)) {
        if (end->match_id != match->id)
            return;
        if (end->summary.end_type != VersusGameEndType::NORMAL || !end->answer || !match->IsMyTurn())
            Leave();
        else
            OnAnswered(*end->answer);
    } else if (const auto expired = As<VersusAnswerQuestionExpiredResponse>(data)) {
        VersusAnswer missed;
        missed.correct_answer = NO_OPTION;
        OnAnswered(expired->answer.value_or(missed));
    } else if (dataType == WebSocketDataType::LOGIN_INFO_RESPONSE) {
        mIsReplyLost = !mIsQuestionDone && mAnswers->GetMarkedOption() != NO_OPTION;
    } else if (dataType == WebSocketDataType::VERSUS_GET_MATCH_RESPONSE) {
        OnMatchRead();
    }
}

void VersusQuestionPanel::OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error)
{
    BaseController::OnWebSocketErrorDataReceived(data, dataType, error);
    if (dataType != WebSocketDataType::VERSUS_ANSWER_ERROR_RESPONSE || !sIsOpen || mIsQuestionDone)
        return;
    Tween::Cancel(mAnswerTimer);
    AppVersus::Instance()->SendGetVersusMatchRequest();
    AlertPopup::Create()
        ->SetMessage(GetString(Strings::VERSUS_QUESTION_EXPIRED_ERROR_MESSAGE))
        ->SetPositiveButton(GetString(Strings::OK_BUTTON_TEXT), [self = QPointer(this)] { if (self) self->Leave(); }, true)
        ->SetCantCloseWithoutAnswer()
        ->Show();
}

// The server's result for the question: for the player's answer, or without one when the time was over.
void VersusQuestionPanel::OnAnswered(const VersusAnswer& answer)
{
    if (mContinue->IsGoingOn())
        Leave();                        // the question that the player waits for was answered on another device
    if (!sIsOpen || mIsLeaving || mIsQuestionDone)
        return AppVersus::Instance()->SendGetVersusMatchRequest();      // the result isn't shown here: reads it into the match
    SetMyAnswerData(answer);
    ShowResult(answer);
    if (answer.correct)
        mTimerLayout->LockPoint(answer.score);
}

// The duel has moved on without an answer: an extra life was declined. A result that is still shown stays.
void VersusQuestionPanel::OnStepWithoutAnswer()
{
    const auto match = GetMatch();
    if (match->IsMyTurn() && match->vs_state == VersusRoundState::QUESTION) {
        VersusGetNextQuestionRequest request;
        request.id = match->id;
        SendWebSocketData(request);
    } else if (!mIsQuestionDone || mContinue->IsGoingOn()) {
        Leave();
    }
}

// The match may contain a result whose message was lost.
void VersusQuestionPanel::OnMatchRead()
{
    if (!sIsOpen || mIsQuestionDone)
        return;
    const auto match = GetMatch();
    const VersusQuestion* question = GetQuestion();
    const VersusPlayer* me = question ? match->MyEntry(*question) : nullptr;
    if (match->IsMyTurn() && match->vs_state == VersusRoundState::QUESTION && me && !me->IsShown()) {
        if (std::exchange(mIsReplyLost, false))
            SendAnswerRequest();
    } else if (match->IsMyTurn() && match->vs_state == VersusRoundState::EXTRA_LIFE && question) {
        VersusAnswer missed;
        missed.correct_answer = question->answer;
        ShowResult(missed);
    } else {
        Leave();
        VersusGameEndPanel::Open(true);
    }
}

// ---- The result

void VersusQuestionPanel::ShowResult(const VersusAnswer& answer)
{
    mIsQuestionDone = true;
    DisableInteractions();
    ME_ANSWERED_EVENT.Send();
    const VersusQuestion* question = GetQuestion();
    const VersusPlayer* opponent = question ? GetMatch()->OppEntry(*question) : nullptr;
    mReveal->Start(answer, opponent ? opponent->answer : NO_OPTION, [this] { mContinue->Offer(); });
}

void VersusQuestionPanel::SetMyAnswerData(const VersusAnswer& answer)
{
    const auto match = GetMatch();
    VersusQuestion* question = GetQuestion();
    VersusPlayer* me = question ? question->GetMyPlayer() : nullptr;
    if (!me)
        return;
    me->score = answer.score;
    me->answer = mAnswers->GetMarkedOption();
    me->answer_type = Extension::GetDescription(answer.correct ? AnswerType::CORRECT : AnswerType::WRONG);
    question->answer = answer.correct_answer;
    VersusBoardPlayer* board = match->GetMyBoardPlayer();
    const int round = match->GetRoundIndexByQuestionCount(mQuestionCount);
    if (board && round < board->round_scores.size())
        board->round_scores[round] += answer.score;
    Tween::Delay(this, SCORE_ARRIVES, [match] {
        if (match != GetMatch())
            return;
        AppVersus::Instance()->SetVersusMatchData(match);
        if (match->GetMyPlayerSide() == VersusPlayerSide::PLAYER_2)
            AppVersus::Instance()->SendGetVersusMatchRequest();         // both have answered: by now the server has added the other's points for a joker
    });
}

QML_CLASS(VersusQuestionPanel)
#include "moc_VersusQuestionPanel.cpp"
