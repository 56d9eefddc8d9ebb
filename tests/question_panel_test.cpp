// The question screen of a real-time match, driven as the game scene does it.
#include "app/App.h"
#include "boosters/InstantBoosterLayout.h"
#include "engine/Stage.h"
#include "fixture/SampleMatch.h"
#include "fixture/SignedInGame.h"
#include "match/QuestionPanel.h"
#include "match/PlayerStripLayout.h"
#include "match/QuestionPanelPlayerLayout.h"
#include "ui/question/AnswerButtonLayout.h"

// The panel reads the match and the question from the application, so a test calls Open and then
// AskNext for a question, which first puts the question there and then tells the panel. Replies of
// the server come through Answered and Used; Find and its kin look up what the panel then shows.
class QuestionPanelTest : public SignedInGame
{
protected:
    QuestionPanel* Open(int playerCount = 5)
    {
        app->GetMyUser().uid = "me";
        const auto match = MakeMatch(playerCount);
        match->totalQuestions = 10;
        match->playTime = 10;
        app->SetMatchData(match);
        panel = qobject_cast<QuestionPanel*>(Stage::Instantiate("Prefabs/Panels/QuestionPanel", BaseLayout::GetSafeArea().Item()));
        panel->PrepareForNewGame();
        panel->SetData({});
        Run(0.05);
        return panel;
    }

    void Ask(int number, const QString& text = "Yüzölçümüne göre Türkiye’nin en büyük gölü hangisidir?", const QString& picture = {}, double secondsAgo = 0)
    {
        GameStateData state;
        state.questionCount = number;
        // The cut to whole seconds can make the question up to one second older than asked for.
        state.updatedTime = int(app->GetServerTime() - secondsAgo);
        state.question = Question();
        state.question->id = number + 1;
        state.question->text = text;
        state.question->options = {"tuz gölü", "van gölü", "beyşehir gölü"};
        state.question->type = picture.isEmpty() ? QuestionType::TEXT : QuestionType::IMAGE;
        state.question->img_url = picture;
        state.question->category = 2;
        state.question->difficulty = QuestionDifficulty::HARD;
        app->SetGameStateData(state);
    }
    void AskNext(int number, const QString& text = "Hangisi?", const QList<UsedBoosterData>& thrown = {})
    {
        Ask(number, text);
        panel->SetData(thrown);
        panel->PrepareForNextQuestion(false);
        Run(0.4);           // until then the answers take no touch
    }
    void Answered(const char* uid, int option, int points)
    {
        Receive("answered", QString(R"({"uid": "%1", "answer": %2, "rem_time": %3})").arg(uid).arg(option).arg(points).toUtf8());
    }

    InstantBoosterLayout* Slot(const BoosterType& boosterType)
    {
        for (const View& slot : FindAll("mBoosterLayout")) {
            // Inactive slots are passed over, so a null result means that the player is not
            // offered this booster.
            if (auto* layout = qobject_cast<InstantBoosterLayout*>(slot.Item()); layout->GetBoosterType() == boosterType && slot.IsActive())
                return layout;
        }
        return nullptr;
    }
    QString Usable()
    {
        QString ids;
        // The ids stand in the order of GetAllInstants with a space after each, as in "7 12 ", and
        // the tests compare the whole text.
        for (const BoosterType& boosterType : BoosterType::GetAllInstants())
            ids += Slot(boosterType) && Slot(boosterType)->IsUsable() ? QString::number(boosterType.GetId()) + ' ' : QString();
        return ids;
    }
    void Used(const BoosterType& boosterType, int removedOption = NO_OPTION)
    {
        // The reply also sets the balance, 400 coins and 3 gems, whatever the player had before.
        Receive("booster_used", QString(R"({"uid": "me", "to": "me", "b_id": %1, "removed_option": %2, "coin": 400, "gem": 3})").arg(boosterType.GetId()).arg(removedOption).toUtf8());
    }

    QList<View> FindAll(const char* name)
    {
        QList<View> found, views{View(panel)};
        while (!views.isEmpty()) {
            // Taking from the front and adding children at the end goes through the tree level by
            // level. Siblings keep their order, so index 1 of the answers is option 1.
            const View view = views.takeFirst();
            if (view.Item()->objectName() == name)
                found.append(view);
            views += view.Children();
        }
        return found;
    }
    // An index beyond what was found gives an empty View, not an error.
    View Find(const char* name, int index = 0) { return FindAll(name).value(index); }
    AnswerButtonLayout* Answer(int option) { return qobject_cast<AnswerButtonLayout*>(Find("mAnswerButton", option).Item()); }
    int LookOf(int option) { return Answer(option)->property("look").toInt(); }
    QString Shown(const char* name, int index = 0) { return Label(Find(name, index)).Text(); }

    QPointer<QuestionPanel> panel;
};

TEST_F(QuestionPanelTest, Look)
{
    LoadCatalogues("TR");
    ASSERT_TRUE(LoadBundles());
    for (const int playerCount : {5, 10}) {
        PictureInBothLanguages(QString("question_%1").arg(playerCount), [&] {
            Open(playerCount);
            AskNext(3, "Yüzölçümüne göre Türkiye’nin en büyük gölü hangisidir?");
            Run(2);
            Answered("rival0", 1, 84);
            Answered("rival2", 2, 80);
            Run(2);
            Click(View(Answer(1)));
            Answered("me", 1, 64);
            Run(1.2);
        });
    }
}

TEST_F(QuestionPanelTest, WhoStillTapsABoosterAsTheQuestionComesHasNotAnswered)
{
    int uses = 0;
    // Made before the panel, so it lies under it and counts touches that fall through.
    Button(Make("Touchable { width: 1080; height: 1920 }", BaseLayout::GetSafeArea())).OnClick([&] { ++uses; });
    Open();
    panel->SetCancelable<BaseLayout>(false, true, true);        // as in the match
    // These are the steps of AskNext without its wait, since the test is about those 0.4 seconds:
    // taps at 0.1 and 0.2 do nothing, the one at 0.4 marks the answer.
    Ask(1);
    panel->SetData({});
    panel->PrepareForNextQuestion(false);
    for (int i = 0; i < 2; ++i) {
        Run(0.1);
        Click(View(Answer(1)));
        EXPECT_EQ(LookOf(1), AnswerButtonLayout::DEFAULT);
    }
    EXPECT_EQ(uses, 0) << "nor does it reach the booster any more";
    Run(0.2);
    Click(View(Answer(1)));
    EXPECT_EQ(LookOf(1), AnswerButtonLayout::MARKED);
}

TEST_F(QuestionPanelTest, TheRevealGoesFromTheWorstToTheBestAndBooksEveryScore)
{
    Open();
    AskNext(0);
    EXPECT_TRUE(Shown("txtQuestion").startsWith("1 / 10. ")) << "questions count from one";
    Click(View(Answer(1)));
    Answered("me", 1, 64);
    bool isOver = false;
    PlayerAnswer mine, best, friendly;
    mine.uid = "me";
    mine.answer = 1;
    mine.c_answer = 2;
    best.uid = "rival3";
    best.c_answer = 2;
    best.is_correct = true;
    best.score = 80;
    // The joker gives the 80 points to rival0 as well. The stranger isn't in the match, neither
    // here nor as the sender of an answer, and must not disturb the reveal.
    best.joker_data = JokerBoosterData{{"rival0", "stranger"}, 80};
    friendly.uid = "stranger";
    // The list is given with the best first, so the order of the reveal can't come from it.
    panel->StartPlayersAnsweredAnimation({best, friendly, mine}, [&] { isOver = true; });
    Run(0.7);
    EXPECT_EQ(LookOf(1), AnswerButtonLayout::WRONG);
    EXPECT_EQ(LookOf(2), AnswerButtonLayout::CORRECT);
    // At 0.7 seconds the colours are shown, but no points are booked yet; at 1.8 they are.
    EXPECT_EQ(app->GetMatchData()->players[3].score, 0);
    Run(0.5 + 0.6);
    EXPECT_EQ(app->GetMatchData()->players[3].score, 80);
    EXPECT_EQ(app->GetMatchData()->players[0].score, 80) << "rival0 gets the same points by a joker";
    // A QMap is sorted by its key, here the x position, so its values are the players from left to
    // right. Scores are 80, 0, 0, 80, 0 in match order; rival0 stays before rival3, and the three
    // with 0 follow as they stood.
    QMap<double, QString> places;
    for (const Player& player : app->GetMatchData()->players)
        places[View(Widget<PlayerStripLayout>(Find("mPlayers"))->GetPlayerLayout(player.uid)).LocalPosition().x()] = player.uid;
    EXPECT_EQ(places.values(), (QStringList{"rival0", "rival3", "me", "rival2", "rival4"})) << "equal scores stay in their order";
    EXPECT_EQ(Find("mRankText", 2).Color(), QColor(255, 227, 42)) << "the player's own rank is yellow";
    Run(0.2);
    EXPECT_FALSE(isOver);
    Run(0.4);
    EXPECT_TRUE(isOver);
}

TEST_F(QuestionPanelTest, TheStripOfManyPlayersScrollsToTheOwnCard)
{
    Open(10);
    // The distance is measured from world x 0 to both sides, so 460 is the limit left and right.
    const auto distance = [this] { return qAbs(View(Widget<PlayerStripLayout>(Find("mPlayers"))->GetPlayerLayout("me")).WorldPosition().x()); };
    // With 0 against nine times 50 the player is last; the 90 points later lead to the first
    // place, so the strip has to scroll from one end to the other.
    for (Player& player : app->GetMatchData()->players)
        player.score = player.IsMyPlayer() ? 0 : 50;
    AskNext(1);
    EXPECT_LT(distance(), 460) << "the player's card is in sight at the last place";
    PlayerAnswer mine;
    mine.uid = "me";
    mine.is_correct = true;
    mine.score = 90;
    panel->StartPlayersAnsweredAnimation({mine}, [] {});
    Run(1.2);
    EXPECT_LT(distance(), 460) << "the player's card is in sight at the first place";
}

TEST_F(QuestionPanelTest, ANarrowerWindowStillShowsFivePlayers)
{
    Stage::Window()->resize(720, 960);
    Run(0.1);
    Open();
    AskNext(0);
    Answered("rival0", 0, 90);
    Run(1);
    // The avatar of the player who has answered stands at the countdown and has to keep its place
    // when the window narrows.
    const View atCountdown = Find("mQuestionPanelTimerPlayerLayout");
    const double place = atCountdown.WorldPosition().x();
    Stage::Window()->resize(540, 960);
    Run(0.1);
    EXPECT_NEAR(atCountdown.WorldPosition().x(), place, 1);
    const QRectF strip = Find("mPlayers").WorldRect();
    for (const char* name : {"mQuestionPanelPlayerLayout", "mPlayerCardBg", "mRankText"}) {
        for (int i = 0; i < 5; ++i)
            EXPECT_TRUE(strip.contains(Find(name, i).WorldRect().center())) << name << i;
    }
}

TEST_F(QuestionPanelTest, TheNextQuestionEndsARevealThatStillRuns)
{
    Open();
    AskNext(0);
    Answered("rival0", 0, 90);
    Run(1);
    QList<PlayerAnswer> summary;
    for (const Player& player : app->GetMatchData()->players) {
        PlayerAnswer answer;
        answer.uid = player.uid;
        answer.is_correct = true;
        answer.score = player.uid == "rival4" ? 60 : 50;
        summary.append(answer);
    }
    bool isOver = false;
    panel->usedBoosters = {{"rival0", "rival0", BoosterType::DOUBLE_POINT, NO_OPTION, {}}};
    panel->StartPlayersAnsweredAnimation(summary, [&] { isOver = true; });
    // The reveal is cut off after 0.1 seconds, before it has booked a score.
    Run(0.1);
    AskNext(1);
    Run(5);
    // A lost score would leave 0, one booked twice would give 100 or 120.
    for (const Player& player : app->GetMatchData()->players)
        EXPECT_EQ(player.score, player.uid == "rival4" ? 60 : 50);
    EXPECT_EQ(int(Find("mQuestionPanelPlayerLayout", 4).LocalPosition().x()), 135) << "the best player stands first";
    EXPECT_EQ(Find("mQuestionPanelTimerPlayerLayout").Find("imgPositiveBooster1").LocalScale().x(), 0) << "a player's booster does not stay on the avatar that flies";
    EXPECT_FALSE(isOver);
    for (int option = 0; option < 3; ++option)
        EXPECT_EQ(LookOf(option), AnswerButtonLayout::DEFAULT);
}

TEST_F(QuestionPanelTest, OneAnswerGoesOutAndThoseOfOthersShowAfterIt)
{
    Open();
    AskNext(0);
    Answered("rival0", 0, 90);
    Run(0.3);
    const View avatar = View(Answer(0)).Find("mPictureContainerLayout");
    EXPECT_FALSE(avatar.IsDrawn());
    // The first tap fixes the answer. The count is checked again after a further 0.3 seconds, when
    // a second request would have had time to arrive.
    Click(View(Answer(2)));
    Click(View(Answer(0)));
    ASSERT_TRUE(RunUntil([this] { return server->asked["answer"] > 0; }));
    Answered("me", 2, 80);
    Run(0.3);
    EXPECT_TRUE(avatar.IsDrawn());
    EXPECT_EQ(Shown("txtPoint"), "80 puan");
    EXPECT_EQ(server->asked["answer"], 1);
}

TEST_F(QuestionPanelTest, ARefusedAnswerCanBeGivenAgainUntilTheTimeIsOver)
{
    server->levers.silent = true;
    Open();
    AskNext(0);
    Click(View(Answer(2)));
    // Within the time a refusal takes the mark away, and the answers can be tapped again; after 11
    // seconds, with a play time of 10, the mark stays.
    ReceiveError("answer", "server_error");
    EXPECT_EQ(LookOf(2), AnswerButtonLayout::DEFAULT);
    Click(View(Answer(0)));
    EXPECT_TRUE(RunUntil([this] { return server->asked["answer"] == 2; }));
    Run(app->GetMatchData()->playTime + 1);
    ReceiveError("answer", "cannot_answer");
    EXPECT_EQ(LookOf(0), AnswerButtonLayout::MARKED);
}

TEST_F(QuestionPanelTest, ComingBackShowsWhatTheServerKnows)
{
    Open();
    const auto comeBack = [this](double secondsAgo) {
        // The question began earlier: after 4 of 10 seconds 6 are left, or 5 once the cut to whole
        // seconds and the short Run have taken their part.
        Ask(2, "Hangisi?", {}, secondsAgo);
        panel->SetData({});
        panel->PrepareForReconnection();
        Run(0.3);
    };
    comeBack(4);
    EXPECT_TRUE(QStringList({"00:05", "00:06"}).contains(Shown("txtRemainingTimeCount"))) << "the server counts in whole seconds";
    EXPECT_FALSE(View(panel).Find("rateContainer").IsActive()) << "the player may have rated the question before";
    Player& me = app->GetMatchData()->players[1];
    // The panel takes the player's earlier answer and points from these fields, not from a new
    // message.
    me.acted_in_turn = true;
    me.last_answer = 1;
    me.last_rem_time = 77;
    comeBack(4);
    EXPECT_EQ(Shown("txtPoint"), "77 puan");
    EXPECT_EQ(LookOf(1), AnswerButtonLayout::MARKED);
    me.acted_in_turn = false;
    // 30 seconds are more than the play time of 10, so the answers are covered and the tap has no
    // effect.
    comeBack(30);
    EXPECT_TRUE(View(Answer(1)).Find("mOverlay").IsActive()) << "the time to answer is over";
    Click(View(Answer(1)));
    Run(0.3);
    EXPECT_EQ(LookOf(1), AnswerButtonLayout::DEFAULT);

    GameStateData booster;
    booster.gameState = GameState::BOOSTER;
    app->SetGameStateData(booster);
    me.score = 30;
    panel->SetData({});
    panel->PrepareForReconnection();
    EXPECT_EQ(Shown("txtScore", 1), "30") << "between two questions only the players' cards are filled";
}

TEST_F(QuestionPanelTest, LookWithBoosters)
{
    LoadCatalogues("TR");
    ASSERT_TRUE(LoadBundles());
    User& me = app->GetMyUser();
    // Going by the prices in the tests below, 70 coins pay for removing an option at 30 but not
    // for seeing the answers at 80.
    me.coinCount = 70;
    me.gemCount = 0;
    me.bestTrophyCount = 900;
    using T = BoosterType;
    const struct { const char* name; QList<T> thrown; } cases[] = {{"ice", {T::ICE}}, {"mud_bomb", {T::MUD, T::BOMB}}, {"flower_shake", {T::FLOWER, T::SHAKE, T::MIRROR}}};
    for (const auto& c : cases) {
        PictureInBothLanguages(QString("question_boosters_") + c.name, [&] {
            Open();
            QList<UsedBoosterData> thrown;
            for (const T& boosterType : c.thrown)
                thrown.append({"rival0", "me", boosterType, NO_OPTION, {}});
            AskNext(3, "Yüzölçümüne göre Türkiye’nin en büyük gölü hangisidir?", thrown);
            // SetData got what hinders the player; this list adds boosters on others and must be
            // set before they are put on the players' cards.
            panel->usedBoosters = thrown + QList<UsedBoosterData>{{"rival2", "rival3", T::MUD, NO_OPTION, {}}, {"rival3", "rival3", T::DOUBLE_POINT, NO_OPTION, {}}};
            panel->AddUsedBoostersToPlayerLayouts();
            Run(4);
        });
    }
}

TEST_F(QuestionPanelTest, AnInstantBoosterIsAskedForOnceAndHelpsWhenTheServerSaysSo)
{
    LoadCatalogues("TR");
    server->levers.silent = true;
    User& me = app->GetMyUser();
    me.coinCount = 500;
    me.bestTrophyCount = 900;
    Open();
    // The mud on rival2 doesn't concern the player. The ice does, and makes 9, the removal of
    // obstacles, usable.
    AskNext(3, "Hangisi?", {{"rival0", "me", BoosterType::ICE, NO_OPTION, {}}, {"rival0", "rival2", BoosterType::MUD, NO_OPTION, {}}});
    EXPECT_EQ(Usable(), "7 9 10 12 ");
    Click(View(Slot(BoosterType::SEE_ANSWERS)));
    Click(View(Slot(BoosterType::SEE_ANSWERS)));
    // 10 is out of use while its request is open, so the second tap sends nothing; the count at
    // the server is checked further down.
    EXPECT_EQ(Usable(), "7 9 12 ");
    ReceiveError("use_booster", "limit_reached");
    EXPECT_EQ(Usable(), "7 9 10 12 ") << "a refused booster can be tried again";
    me.coinCount = 40;
    me.gemCount = 0;
    ReceiveError("use_booster", "insufficient_gold");
    EXPECT_EQ(Usable(), "7 12 ") << "40 coins don't buy the others";
    EXPECT_TRUE(RunUntil([this] { return server->asked["use_booster"] == 1; }));

    Used(BoosterType::REMOVE_OBSTACLES);
    Run(0.5);
    EXPECT_TRUE(FindAll("IceBooster").isEmpty());
    EXPECT_EQ(Usable(), "7 10 12 ");
    Used(BoosterType::REMOVE_OPTION, 0);
    Run(0.5);
    // 10 goes along with 7. Money isn't the reason, as the reply has set 400 coins and 10 costs
    // 80.
    EXPECT_EQ(Usable(), "12 ");
    EXPECT_FALSE(View(Answer(0)).IsDrawn());
    EXPECT_EQ(Slot(BoosterType::REMOVE_OPTION)->GetPrice().amount, 50) << "the next one is dearer";
    EXPECT_EQ(Slot(BoosterType::SEE_ANSWERS)->GetPrice().amount, 80);
    // After the answer no booster is of use. The next question brings back the hidden option and
    // the slots except 9, as nothing was thrown.
    Click(View(Answer(1)));
    EXPECT_EQ(Usable(), "");
    AskNext(4);
    EXPECT_TRUE(View(Answer(0)).IsDrawn());
    EXPECT_EQ(Usable(), "7 10 12 ");
}

TEST_F(QuestionPanelTest, WhatWasBoughtForAQuestionIsThereAfterComingBack)
{
    LoadCatalogues("TR");
    Open();
    Ask(2, "Hangisi?", {}, 4);
    Player& rival = app->GetMatchData()->players[0];
    rival.acted_in_turn = true;
    rival.last_answer = 2;
    panel->SetData({{"me", "me", BoosterType::SEE_ANSWERS, NO_OPTION, {}}, {"rival0", "me", BoosterType::ICE, NO_OPTION, {}}});
    // Positions worked out during the preparation would be 900 off once the page is in place; the
    // check at the timer below would notice that.
    const QPointF place = View(panel).LocalPosition();
    View(panel).SetLocalPosition(place + QPointF(900, 0));          // as while the page still slides in
    panel->PrepareForReconnection();
    View(panel).SetLocalPosition(place);
    Run(0.3);
    // The player hasn't answered, so the rival's avatar shows because SEE_ANSWERS was bought.
    EXPECT_TRUE(View(Answer(2)).Find("mPictureContainerLayout").IsDrawn());
    // One piece of ice for each of the three options; after one option is removed, two are left.
    EXPECT_EQ(FindAll("IceBooster").size(), 3);
    Run(1);
    const QPointF atTimer = Find("mQuestionPanelTimerPlayerLayout").WorldPosition() - Find("mFillHandleTransform").WorldPosition();
    EXPECT_TRUE(Find("mQuestionPanelTimerPlayerLayout").IsDrawn());
    EXPECT_LT(std::hypot(atTimer.x(), atTimer.y()), 150) << "the avatar of a player who has answered waits where the countdown is now";
    panel->SetData({{"me", "me", BoosterType::REMOVE_OPTION, 1, {}}, {"rival0", "me", BoosterType::ICE, NO_OPTION, {}}});
    panel->PrepareForReconnection();
    Run(0.3);
    EXPECT_FALSE(View(Answer(1)).IsDrawn());
    EXPECT_EQ(FindAll("IceBooster").size(), 2);

    GameStateData phase = *app->GetGameStateData();
    phase.gameState = GameState::BOOSTER;
    app->SetGameStateData(phase);
    // The price follows the count of uses in the match data: 30 for the first, 50 for the second.
    app->GetMatchData()->GetMyPlayer()->used_items_count.removeOption = 1;
    panel->SetData({});
    panel->PrepareForReconnection();
    AskNext(3);
    EXPECT_EQ(Slot(BoosterType::REMOVE_OPTION)->GetPrice().amount, 50) << "after a return between two questions the price stays, too";

    panel->PrepareForNewGame();
    AskNext(0);
    EXPECT_EQ(Slot(BoosterType::REMOVE_OPTION)->GetPrice().amount, 30) << "another match begins with the first price";
}
