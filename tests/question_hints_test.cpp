// Hints over the question, in the game scene. The server is silent, and the test tells how the match goes.
#include "core/PreferenceHelper.h"
#include "engine/Stage.h"
#include "fixture/SampleMatch.h"
#include "fixture/SignedInGame.h"
#include "match/GameSceneController.h"
#include "match/MatchChatLayout.h"

using enum TutorialState;
using enum PreferenceKey;

// A test calls Start for a running match, Forget to set what the player has played and seen, and
// Ask to bring a question. Then it lets time pass with Run and looks at the panel. Start comes
// first, since it makes the match and the scene that the other helpers work on.
class QuestionHintsTest : public SignedInGame
{
protected:
    void Start()
    {
        server->levers.silent = true;
        const auto match = MakeMatch(5);
        // With five questions the last one has number 4, and the row without a joker in the second
        // test depends on that.
        match->totalQuestions = 5;
        match->playTime = 15;
        match->state = AppState::IN_PLAY;
        app->SetMatchData(match);
        StartScene(Scenes::GAME);
    }
    // Asks question number `question`, from 0. `thrown` was thrown at the player in the phase before.
    void Ask(int question, const QList<BoosterType>& thrown = {})
    {
        for (const BoosterType& boosterType : thrown)
            Receive("booster_used", QString(R"({"uid": "rival0", "to": "me", "b_id": %1})").arg(boosterType.GetId()).toUtf8());
        Receive("next_state", QString(R"({"status": "inplay", "game_status": "question", "next_question_id": %1, "updated_at": %2, "question":
            {"id": 1, "type": "text", "text": "%3", "options": ["%4", "%5", "%6"], "category": 2}})").arg(question).arg(int(app->GetServerTime()))
            .arg("Yüzölçümüne göre Türkiye’nin en büyük gölü hangisidir?", "Tuz Gölü", "Van Gölü", "Beyşehir Gölü").toUtf8());
    }
    void EndQuestion() { Receive("next_state", R"({"status": "inplay", "game_status": "booster", "next_question_id": 1, "summary": [{"uid": "me"}]})"); }
    void Answer()
    {
        Click(Find("mAnswerButton"));
        Receive("answered", R"({"uid": "me", "answer": 0, "rem_time": 84})");
    }

    static View Panel() { return View(Stage::SceneLayer()).Find("mQuestionPanel"); }
    static View Find(const char* name) { return Panel().Find(name); }
    static bool IsShown() { return Find("mTutorialPanel").IsDrawn(); }
    static MatchChatLayout* Chat() { return qobject_cast<MatchChatLayout*>(Find("mChat").Item()); }
    // The set is static and outlives a scene: a hint noted here stays noted when the game scene is
    // started again.
    static QSet<TutorialState>& Seen() { return GameSceneController::tutorialStates; }
    // Sets how many matches the player has played, and which hints were seen on this device.
    void Forget(int matches, const QList<PreferenceKey>& seen = {})
    {
        app->GetMyUser().totalMatchCount = matches;
        // The four keys are written one by one, also with false, so that a hint seen in an earlier
        // row doesn't count in the next.
        for (const PreferenceKey key : {INSTANT_BOOSTER_SEE_ANSWERS_TUTORIAL_SHOWN, INSTANT_BOOSTER_REMOVE_OPTION_TUTORIAL_SHOWN, INSTANT_BOOSTER_JOKER_TUTORIAL_SHOWN,
                 INSTANT_BOOSTER_REMOVE_OBSTACLES_TUTORIAL_SHOWN})
            PreferenceHelper::SetBool(key, seen.contains(key));
        Seen().clear();
    }
};

TEST_F(QuestionHintsTest, Look)
{
    ASSERT_TRUE(LoadBundles());
    const struct
    {
        const char* name;
        int matches, question;
        QList<BoosterType> thrown;
        QList<PreferenceKey> seen{};
    } cases[] = {
        {"ice", 1, 1, {BoosterType::ICE}},
        {"mud", 1, 1, {BoosterType::MUD}},
        {"remove_obstacles", 2, 2, {BoosterType::MUD, BoosterType::FLOWER}},
        {"see_answers", 2, 0, {}},
        {"remove_option", 1, 2, {}},
        {"joker", 2, 2, {}, {INSTANT_BOOSTER_SEE_ANSWERS_TUTORIAL_SHOWN, INSTANT_BOOSTER_REMOVE_OPTION_TUTORIAL_SHOWN}},
        {"timer", 1, 0, {}},
    };
    for (const QString country : {"US", "TR"}) {
        SetLanguage(country);
        LoadCatalogues(country.toStdString());
        Start();
        for (const auto& c : cases) {
            Forget(c.matches, c.seen);
            Ask(c.question, c.thrown);
            Run(0.6);
            // This picks the timer row alone: see_answers has question 0 too, but two matches. Its
            // hint is looked for after the player has answered.
            if (c.question == 0 && c.matches == 1)
                Answer();
            Run(1.5);
            EXPECT_TRUE(IsShown()) << c.name;
            Picture(QString("question_hint_%1_%2").arg(c.name, country.toLower()));
        }
    }
}

TEST_F(QuestionHintsTest, EachComesOnceAndOneInAQuestion)
{
    // The order counts: first(1) marks the answers hint as seen, first(2) the option hint as well,
    // and the next in line is expected.
    const QList<PreferenceKey> all{INSTANT_BOOSTER_SEE_ANSWERS_TUTORIAL_SHOWN, INSTANT_BOOSTER_REMOVE_OPTION_TUTORIAL_SHOWN, INSTANT_BOOSTER_JOKER_TUTORIAL_SHOWN};
    // The rows pin the borders. With nine matches the booster hints still come, with ten they
    // don't, while the obstacle hint comes at ten matches if it wasn't seen. Ice alone brings its
    // own hint in the first match, but the one about removing obstacles in the second.
    const struct
    {
        const char* name;
        int matches, question;
        QList<BoosterType> thrown;
        QList<PreferenceKey> seen;
        TutorialState hint;
    } cases[] = {
        {"first match, second question", 1, 1, {}, {}, NONE},
        {"its third question", 1, 2, {}, {}, INSTANT_BOOSTER_REMOVE_OPTION},
        {"its fourth question", 1, 3, {}, {}, NONE},
        {"ice", 1, 1, {BoosterType::ICE}, {}, REMOVE_ICE},
        {"ice in the third question", 1, 2, {BoosterType::ICE}, {}, REMOVE_ICE},
        {"mud", 1, 1, {BoosterType::MUD}, {}, REMOVE_MUD},
        {"ice under mud", 1, 1, {BoosterType::ICE, BoosterType::MUD}, {}, NONE},
        {"a bomb", 1, 1, {BoosterType::BOMB}, {}, NONE},
        {"second match", 2, 0, {}, {}, INSTANT_BOOSTER_SEE_ANSWERS},
        {"ice in the second match", 2, 1, {BoosterType::ICE}, {}, INSTANT_BOOSTER_REMOVE_OBSTACLES},
        {"second hint", 9, 1, {}, all.first(1), INSTANT_BOOSTER_REMOVE_OPTION},
        {"third hint", 9, 2, {}, all.first(2), INSTANT_BOOSTER_JOKER},
        {"no joker for the last question", 9, 4, {}, all.first(2), NONE},
        {"all seen", 9, 2, {}, all, NONE},
        {"no beginner any more", 10, 0, {}, {}, NONE},
        {"an obstacle, for the first time", 10, 1, {BoosterType::BOMB}, {}, INSTANT_BOOSTER_REMOVE_OBSTACLES},
        {"an obstacle, after that hint was seen", 10, 1, {BoosterType::BOMB}, {INSTANT_BOOSTER_REMOVE_OBSTACLES_TUTORIAL_SHOWN}, NONE},
    };
    Start();
    for (const auto& c : cases) {
        SCOPED_TRACE(c.name);
        Forget(c.matches, c.seen);
        Ask(c.question, c.thrown);
        Run(1.3);
        // The whole set is compared, so a second hint in the same question fails too. A row with
        // NONE expects the set to stay empty.
        EXPECT_EQ(Seen(), c.hint == NONE ? QSet<TutorialState>() : QSet{c.hint});
        EXPECT_EQ(IsShown(), c.hint != NONE);
        // The boosters are there from the third question of a first match: one match and question
        // 1 gives false, question 2 gives true.
        EXPECT_EQ(Find("mInstantBoostersContainer").IsActive(), c.matches > 1 || c.question > 1);
    }
    // From here on nothing is forgotten between the questions, so each Ask moves one hint further.
    // The question stays number 0, so the joker isn't held back as it is in the last question.
    Forget(2);
    for (const TutorialState hint : {INSTANT_BOOSTER_SEE_ANSWERS, INSTANT_BOOSTER_REMOVE_OPTION, INSTANT_BOOSTER_JOKER}) {
        Ask(0);
        Run(1.3);
        EXPECT_TRUE(Seen().contains(hint));
    }
    Ask(0);
    Run(1.3);
    EXPECT_FALSE(IsShown());
}

TEST_F(QuestionHintsTest, WhoComesBackToAQuestionGetsNoSecondHint)
{
    Start();
    Forget(2);
    Ask(0);
    Run(1.3);
    ASSERT_TRUE(IsShown());
    // The records of seen hints are left as they are. A new question would now bring the option
    // hint, as the loop in the test above shows; coming back to the old one must not.
    app->SetIsReconnecting(true);
    StartScene(Scenes::GAME);
    ASSERT_TRUE(RunUntil([] { return Panel().IsDrawn(); }));
    Run(1.5);
    EXPECT_FALSE(IsShown());
}

TEST_F(QuestionHintsTest, TheTouchReachesWhatTheHintSpeaksOf)
{
    Start();
    Forget(1);
    Ask(2);
    Run(1.5);
    Click(Find("mBoosterLayout"));
    EXPECT_TRUE(RunUntil([this] { return server->asked["use_booster"] == 1; }));
    Run(0.6);
    EXPECT_FALSE(IsShown());

    Forget(2);
    Ask(2);
    Run(1.5);
    ASSERT_TRUE(IsShown());
    Click(Find("mAnswerButton"));
    EXPECT_TRUE(RunUntil([this] { return server->asked["answer"] == 1; })) << "the hint doesn't keep the player from answering";

    Forget(1);
    Ask(1, {BoosterType::ICE});
    Run(1);
    // One View is kept for the three taps, so IsNull tells when this very piece of ice is gone:
    // still there before the third tap, away after it.
    const View ice = Find("IceBooster");
    for (int tap = 0; tap < 3; ++tap) {
        EXPECT_FALSE(ice.IsNull());
        Click(ice);
    }
    Run(0.6);
    EXPECT_TRUE(ice.IsNull());
    EXPECT_FALSE(IsShown());

    Ask(1, {BoosterType::MUD});
    Run(1);
    ASSERT_TRUE(IsShown());
    Drag(Find("MugBooster").WorldPosition(), {40, 0}, 6);
    Run(0.6);
    EXPECT_FALSE(IsShown());
}

TEST_F(QuestionHintsTest, NoneComesTooLateOrOverSomethingElse)
{
    Start();
    const struct
    {
        const char* name;
        int matches, question;
        QList<BoosterType> thrown;
        std::function<void()> meanwhile;
    } cases[] = {
        {"answered before an ordinary hint", 2, 0, {}, [this] { Answer(); }},
        {"the question ends", 2, 0, {}, [this] { EndQuestion(); }},
        {"the question ends under ice", 1, 1, {BoosterType::ICE}, [this] { EndQuestion(); }},
        {"the question ends soon after the answer", 1, 0, {}, [this] { Answer(); EndQuestion(); }},
        {"the chat is open", 2, 0, {}, [] { Chat()->Open(); }},
        {"the player is about to answer", 2, 0, {}, [] { Press(Find("mAnswerButton").WorldPosition()); }},
        {"the application is paused", 2, 0, {}, [] { BaseTemplateController::SetApplicationPaused(true); }},
    };
    for (const auto& c : cases) {
        SCOPED_TRACE(c.name);
        Forget(c.matches);
        Ask(c.question, c.thrown);
        // Short enough that no hint is up yet, so what happens meanwhile comes first.
        Run(0.05);
        c.meanwhile();
        // Fifteen looks in 1.5 seconds also catch a hint that shows briefly, which one look at the
        // end would miss.
        for (int i = 0; i < 15; ++i) {
            Run(0.1);
            EXPECT_FALSE(IsShown());
        }
        EXPECT_TRUE(Seen().isEmpty()) << "a hint that was not shown comes another time";
        // This lifts the finger that the row with the half-made answer leaves on the button, so
        // the next row begins without a touch.
        Release({0, 900});
    }
}

TEST_F(QuestionHintsTest, AHintGoesWithItsQuestionAndOneThatWaitedComesWhenTheWayIsFree)
{
    Start();
    Forget(1);
    Ask(1, {BoosterType::ICE});
    Run(1);
    ASSERT_TRUE(IsShown());
    // There is no Run before the check: the hint has to go in the handling of the message itself.
    EndQuestion();
    EXPECT_FALSE(IsShown());

    Forget(2);
    Ask(0);
    Run(0.6);
    Chat()->Open();
    Run(1);
    EXPECT_FALSE(IsShown());
    Chat()->Close();
    // 1.6 seconds had passed since the question came, more than the 1.3 that suffice elsewhere, so
    // the hint is due and needs just 0.3 seconds after the chat closes.
    Run(0.3);
    EXPECT_TRUE(IsShown());
}
