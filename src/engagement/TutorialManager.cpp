/*
 * Runs a scripted match as a chain of timed steps. OnRequest() prepares it when a search begins,
 * OnSearchOpened() sets it going, and Next() then walks a fixed table: waiting, three questions
 * with a booster phase after each of the first two, and the end. A step builds the reply that the
 * screens expect and passes it to Tell(); its delayed calls belong to mStep, so leaving a step
 * also drops whatever it still had planned. The shared state is the scripted MatchData, whose
 * nextQuestion picks the question and is advanced by CloseQuestion().
 */
#include "engagement/TutorialManager.h"
#include "app/App.h"
#include "app/SampleData.h"
#include "core/Strings.h"
#include "engine/Input.h"
#include "engine/Tween.h"
#include "protocol/MatchMessages.h"
#include "protocol/WebSocketManager.h"
#include <QRandomGenerator>
#include <cmath>

namespace {
constexpr int PLAY_TIME = 20, BOOST_TIME = 10, MY_POINTS = 50, COVERS = 7;
constexpr double REPLY = 0.1, RIVALS_THINK = 3, BETWEEN_RIVALS = 0.7, LAST_LOOK = 1;
constexpr double REVEAL = 4, THROWN_AFTER = 3;              // seconds to reveal the answers, then until a rival throws a booster
constexpr double ANSWER_HINT = 2.5, WELL_PLAYED_HINT = 6, CATEGORY_ROOM = 34;

// Null without a match and also during an ordinary one, so a test of Match() tells whether the
// script is in charge.
std::shared_ptr<MatchData> Match()
{
    const auto& match = App::Instance()->GetMatchData();
    return match && match->isScripted ? match : nullptr;
}

// The open question; between two questions, the next one.
const Question& GetQuestion()
{
    // Needs a scripted match, and nextQuestion within the list.
    return SampleData::GetTutorialQuestions()[Match()->nextQuestion];
}

void Tell(WebSocketDataType type, const std::shared_ptr<BaseWebSocketData>& data)
{
    WebSocketManager::Instance()->Tell(type, data, App::Instance());
}
}

// ---- The way through the match

void TutorialManager::Next()
{
    using enum TutorialState;
    using Begin = void (TutorialManager::*)();
    // The order of the match. Each state appears once, since Next() finds its place by the state
    // alone. OpenQuestion stands here three times, so SampleData must have at least three
    // questions. The first entry has no function because Next() starts from it and never enters
    // it.
    static const QList<std::pair<TutorialState, Begin>> STEPS{
        {CLICK_START_TO_PLAY, nullptr},
        {WAIT_FOR_OPPONENTS, &TutorialManager::WaitForOpponents},
        {GIVE_AN_ANSWER, &TutorialManager::OpenQuestion},
        {SELECT_BOOSTER_2, &TutorialManager::OpenBoosterPhase},
        {GIVE_AN_ANSWER_2, &TutorialManager::OpenQuestion},
        {SELECT_BOOSTER_3, &TutorialManager::OpenBoosterPhase},
        {GIVE_AN_ANSWER_3, &TutorialManager::OpenQuestion},
        {WELL_PLAYED, &TutorialManager::EndMatch}};
    const auto isCurrent = [](const auto& step) { return step.first == mCurrentState; };
    // The current state must be in STEPS and not be the last one: there is no check for running
    // past the end.
    const auto next = std::find_if(STEPS.cbegin(), STEPS.cend(), isCurrent) + 1;
    LeaveStep();
    mStep = new QObject(BaseLayout::GetSafeArea().Item());
    // Set before the step begins, because the steps copy mCurrentState into their hints.
    mCurrentState = next->first;
    (this->*next->second)();
}

void TutorialManager::LeaveStep()
{
    // Cancels the delayed calls of the step, such as the time limit of a question that everybody
    // has answered early. The QPointer is null afterwards, so leaving twice does no harm.
    delete mStep;
    if (mTutorialPanel)
        mTutorialPanel->Hide();
}

void TutorialManager::Stop()
{
    LeaveStep();
    mCurrentState = TutorialState::NONE;
    // An ordinary match stays untouched, since Match() is null for it.
    if (Match())
        App::Instance()->SetMatchData({});
}

void TutorialManager::After(double seconds, std::function<void()> action)
{
    Tween::Delay(mStep, seconds, [action = std::move(action)] {
        // The step may outlive the match, and the actions use Match() without a check of their
        // own.
        if (Match())
            action();
    });
}

// ---- Hints

void TutorialManager::StartTutorial(const TutorialData& tutorialData)
{
    // Next() continues from this state, so a hint shown during the match has to carry the state of
    // its step.
    mCurrentState = tutorialData.tutorialState;
    if (!mTutorialPanel)
        mTutorialPanel = TutorialPanel::Create();
    // Also cancels the fade-out that LeaveStep() may have begun on the same panel.
    mTutorialPanel->SetData(tutorialData);
}

// The hint waits while a dialog or the chat covers `target`, the view that it explains.
void TutorialManager::ShowWhenFree(double delay, const char* target, const std::function<void(const View&)>& show)
{
    // Looks the view up again at each check instead of keeping it. `target` is kept as a bare
    // pointer, so pass a string literal.
    const auto isCovered = [target] {
        const View view = BaseUtilityController::FindView(target);
        return !Match() || !Input::IsTouchable(view, view.WorldPosition());
    };
    TutorialPanel::WhenFree(mStep, delay, isCovered, [target, show] { show(BaseUtilityController::FindView(target)); });
}

// ---- Before the match

void TutorialManager::SetPlayers(QList<Player> players)
{
    for (Player& player : players) {
        // bounded(7) gives 0 to 6, so the covers are numbered 1 to 7.
        if (!player.IsMyPlayer())
            player.customization.cover_image = QRandomGenerator::global()->bounded(COVERS) + 1;
    }
    mTutorialPlayers = players;
}

void TutorialManager::OnSearchOpened()
{
    // Other searches open the same screen; OnRequest() has set this state only if the script takes
    // the search.
    if (mCurrentState == TutorialState::CLICK_START_TO_PLAY)
        Next();
}

void TutorialManager::WaitForOpponents()
{
    TutorialData step;
    step.tutorialState = mCurrentState;
    step.message = LocalizationManager::GetString(Strings::TUTORIAL_PANEL_WAIT_FOR_OPPONENTS);
    // TutorialPanel calls this when its rule for WAIT_FOR_OPPONENTS runs out, after 3 seconds.
    step.onComplete = [this] { CreateMatch(); };
    StartTutorial(step);
}

// The match goes on when the game scene has shown all players and sends READY_TO_START_REQUEST.
void TutorialManager::CreateMatch()
{
    SetPlayers(SampleData::GetTutorialPlayers());
    const auto match = std::make_shared<MatchData>();
    match->isScripted = true;
    match->players = {mTutorialPlayers.cbegin(), mTutorialPlayers.cend()};
    match->totalQuestions = int(SampleData::GetTutorialQuestions().size());
    match->playTime = PLAY_TIME;
    match->boostTime = BOOST_TIME;
    // Comes before the message, so that whoever handles it finds the match in place.
    App::Instance()->SetMatchData(match);
    Tell(WebSocketDataType::MATCH_CREATED_RESPONSE, std::make_shared<MatchCreatedResponse>());
}

// ---- The phases of the match

void TutorialManager::EnterPhase(GameStateKeys& reply, GameState phase, double delay)
{
    const auto match = Match();
    match->state = AppState::IN_PLAY;
    reply.status = match->state;
    reply.game_status = phase;
    reply.next_question_id = match->nextQuestion;
    // Whole seconds, rounded up so that the phase never starts too early: at 100.3 with a delay of
    // 4 it is 105.
    reply.updated_at = int(std::ceil(App::Instance()->GetServerTime() + delay));
    if (phase == GameState::QUESTION)
        reply.question = GetQuestion();
    App::Instance()->SetGameStateData(reply.GetGameStateData());
}

void TutorialManager::OpenQuestion()
{
    mPlayerTutorialAnswers.clear();         // answers may remain from a match that the player has left
    const bool isFirst = Match()->nextQuestion == 0;
    const auto open = [this](const auto& reply, WebSocketDataType type) {
        EnterPhase(*reply, GameState::QUESTION, 0);
        Tell(type, reply);
    };
    if (isFirst)
        open(std::make_shared<GameStartedResponse>(), WebSocketDataType::GAME_STARTED_RESPONSE);
    else
        open(std::make_shared<NextStateResponse>(), WebSocketDataType::NEXT_STATE_RESPONSE);

    // The sum grows before each use: the answers come after 3.7, 4.4, 5.1 seconds and so on.
    double thinking = RIVALS_THINK;
    for (const PlayerAnswer& answer : SampleData::GenerateTutorialAnswers(mTutorialPlayers, GetQuestion().tutorialCorrectIndex))
        After(thinking += BETWEEN_RIVALS, [this, answer] { OnAnswered(answer); });
    // The time limit. If all have answered before, OnAnswered() calls Next() sooner, and this call
    // goes with the step.
    After(PLAY_TIME, [this] { Next(); });
    if (!isFirst)
        return;
    ShowWhenFree(ANSWER_HINT, "mAnswerButton", [this](const View& answer) {
        if (HaveIAnswered())
            return;
        TutorialData step;
        step.tutorialState = mCurrentState;
        step.message = LocalizationManager::GetString(Strings::TUTORIAL_PANEL_GIVE_AN_ANSWER);
        step.Light(BaseUtilityController::FindView("mQuestion"), CATEGORY_ROOM);       // the player still has to read the question
        // Comes second on purpose: the last Light() sets messagePositionY, so the message is
        // placed by the answer and not by the question.
        step.Light(answer);
        step.PointAt(answer, TutorialHandAnimation::TAP);
        StartTutorial(step);
    });
}

void TutorialManager::OnAnswered(const PlayerAnswer& answer)
{
    mPlayerTutorialAnswers.append(answer);
    const auto reply = std::make_shared<PlayerAnsweredResponse>();
    reply->uid = answer.uid;
    reply->answer = answer.answer;
    reply->rem_time = MY_POINTS;            // the points that the screen shows to the player, even for a wrong answer
    Tell(WebSocketDataType::PLAYER_ANSWERED_RESPONSE, reply);
    // Counts entries, not players, so it relies on one answer from each.
    if (mPlayerTutorialAnswers.size() == mTutorialPlayers.size())
        After(LAST_LOOK, [this] { Next(); });
}

void TutorialManager::OnMyAnswer(int option)
{
    PlayerAnswer answer;
    answer.uid = App::Instance()->GetMyUser().uid;
    answer.answer = option;
    answer.c_answer = GetQuestion().tutorialCorrectIndex;
    answer.is_correct = option == answer.c_answer;
    answer.score = answer.is_correct ? MY_POINTS : 0;
    OnAnswered(answer);
}

bool TutorialManager::HaveIAnswered() const
{
    return std::any_of(mPlayerTutorialAnswers.cbegin(), mPlayerTutorialAnswers.cend(),
        [](const PlayerAnswer& answer) { return answer.uid == App::Instance()->GetMyUser().uid; });
}

QList<PlayerAnswer> TutorialManager::CloseQuestion()
{
    if (!HaveIAnswered()) {
        PlayerAnswer none;                  // with this entry the screen shows the right answer, though the player gave none
        none.uid = App::Instance()->GetMyUser().uid;
        none.answer = NO_OPTION;
        none.c_answer = GetQuestion().tutorialCorrectIndex;
        mPlayerTutorialAnswers.append(none);
    }
    // From here on GetQuestion() returns the next question, so the entry above must be made first.
    ++Match()->nextQuestion;
    return std::exchange(mPlayerTutorialAnswers, {});
}

void TutorialManager::OpenBoosterPhase()
{
    const auto reply = std::make_shared<NextStateResponse>();
    // Must precede EnterPhase(), which sends the advanced nextQuestion.
    reply->summary = CloseQuestion();
    EnterPhase(*reply, GameState::BOOSTER, REVEAL);
    Tell(WebSocketDataType::NEXT_STATE_RESPONSE, reply);
    // Counted from the start of the reveal: the booster comes after 4 + 3 = 7 seconds, the next
    // question after 4 + 10 = 14. The first player in the list throws it, so that place must
    // belong to a rival.
    After(REVEAL + THROWN_AFTER, [this] {
        const BoosterType thrown = QRandomGenerator::global()->bounded(2) ? BoosterType::ICE : BoosterType::MUD;
        OnBoosterUsed(mTutorialPlayers.first().uid, App::Instance()->GetMyUser().uid, thrown.GetId());
    });
    After(REVEAL + BOOST_TIME, [this] { Next(); });
}

void TutorialManager::OnBoosterUsed(const QString& user, const QString& target, int boosterId)
{
    const auto reply = std::make_shared<PlayerUsedBoosterResponse>();
    reply->uid = user;
    reply->to = target;
    reply->b_id = boosterId;
    // Some wrong option of the coming question: 1 if option 0 is right, otherwise 0.
    reply->removed_option = GetQuestion().tutorialCorrectIndex == 0 ? 1 : 0;
    Tell(WebSocketDataType::PLAYER_USED_BOOSTER_RESPONSE, reply);
}

void TutorialManager::EndMatch()
{
    const auto reply = std::make_shared<GameEndResponse>();
    reply->players = SampleData::GetTutorialDeltaTrophyData(mTutorialPlayers);
    reply->summary = CloseQuestion();
    // The match itself stays set, because the hint below appears only while Match() finds it. The
    // next search removes it in Stop().
    Match()->state = AppState::ENDED;
    Tell(WebSocketDataType::GAME_END_RESPONSE, reply);
    ShowWhenFree(WELL_PLAYED_HINT, "btnGoNewGame", [this](const View&) {
        TutorialData step;
        step.tutorialState = mCurrentState;
        step.message = LocalizationManager::GetString(Strings::TUTORIAL_PANEL_WELL_PLAYED);
        StartTutorial(step);
    });
}

// ---- What the player asks for

bool TutorialManager::OnRequest(WebSocketDataType type, const BaseWebSocketData* data)
{
    using enum WebSocketDataType;
    if (type == FIND_MATCH_REQUEST) {
        // Runs for ordinary searches too, so that an old scripted match can't take the requests of
        // the new one.
        Stop();
        if (!App::Instance()->IsTutorialAvailable())
            return false;
        mCurrentState = TutorialState::CLICK_START_TO_PLAY;
        const auto reply = std::make_shared<FindMatchResponse>();
        reply->player_count = int(SampleData::GetTutorialPlayers().size());
        // Owned by the manager and not sent through After(): at this point there is neither a step
        // nor a match.
        Tween::Delay(this, REPLY, [reply] { Tell(FIND_MATCH_RESPONSE, reply); });
        return true;
    }
    if (!Match())
        return false;
    const User& me = App::Instance()->GetMyUser();
    switch (type) {
    case READY_TO_START_REQUEST:
        After(REPLY, [this] { Next(); });
        return true;
    case ANSWER_REQUEST:
        // Takes the option out of `data` now, as the pointer may not be valid when the delayed
        // call runs. The call belongs to the step, so an answer can't slip into the next question.
        After(REPLY, [this, option = static_cast<const AnswerRequest*>(data)->answer] { OnMyAnswer(option); });
        return true;
    case USE_BOOSTER_REQUEST:
        After(REPLY, [this, me = me.uid, use = *static_cast<const UseBoosterRequest*>(data)] { OnBoosterUsed(me, use.to, use.b_id); });
        return true;
    case SEND_MATCH_MESSAGE_REQUEST: {
        const auto reply = std::make_shared<PlayerSentMatchMessageResponse>();
        // Copies just the part that request and reply have in common; the sender is added below.
        static_cast<ChatMessageKeys&>(*reply) = *static_cast<const SendMatchMessageRequest*>(data);
        reply->uid = me.uid;
        After(REPLY, [reply] { Tell(PLAYER_SENT_MATCH_MESSAGE_RESPONSE, reply); });
        return true;
    }
    case RATE_QUESTION_REQUEST:             // ignored: the scripted questions stay the same, whatever players think of them
        return true;
    default:
        return false;
    }
}
