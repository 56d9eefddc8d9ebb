// The question screen of a real-time match, driven as the game scene does it.
#include "app/App.h"
#include "engine/Stage.h"
#include "fixture/SignedInGame.h"
#include "match/QuestionPanel.h"
#include "match/QuestionPanelPlayerLayout.h"
#include "ui/question/AnswerButtonLayout.h"

class QuestionPanelTest : public SignedInGame
{
protected:
    QuestionPanel* Open(int playerCount = 5)
    {
        app->GetMyUser().uid = "me";
        auto match = std::make_shared<MatchData>();
        const char* names[] = {"Mert", "Ceren", "Oğuzhan Büyükçelebioğlu", "Şule", "Işıl Ağaoğlu", "Barış", "Tuğba", "Deniz", "Efe", "Ada"};
        for (int i = 0; i < playerCount; ++i) {
            Player player;
            player.uid = i == 1 ? "me" : QString("rival%1").arg(i);
            player.nickname = names[i];
            player.customization.avatar_id = i + 1;
            match->players.push_back(player);
        }
        match->totalQuestions = 10;
        match->playTime = 10;
        app->SetMatchData(match);
        panel = qobject_cast<QuestionPanel*>(Stage::Instantiate("Prefabs/Panels/QuestionPanel", BaseLayout::GetSafeArea().Item()));
        panel->SetData({});
        panel->PrepareForNewGame();
        Run(0.05);
        return panel;
    }

    void Ask(int number, const QString& text = "Yüzölçümüne göre Türkiye’nin en büyük gölü hangisidir?", const QString& picture = {}, double secondsAgo = 0)
    {
        GameStateData state;
        state.questionCount = number;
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
    void AskNext(int number, const QString& text = "Hangisi?")
    {
        Ask(number, text);
        panel->SetData({});
        panel->PrepareForNextQuestion(false);
        Run(0.05);
    }
    void Answered(const char* uid, int option, int points)
    {
        Receive("answered", QString(R"({"uid": "%1", "answer": %2, "rem_time": %3})").arg(uid).arg(option).arg(points).toUtf8());
    }

    QList<View> FindAll(const char* name)
    {
        QList<View> found, views{View(panel)};
        while (!views.isEmpty()) {
            const View view = views.takeFirst();
            if (view.Item()->objectName() == name)
                found.append(view);
            views += view.Children();
        }
        return found;
    }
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
    best.joker_data = JokerBoosterData{{"rival0", "stranger"}, 80};
    friendly.uid = "stranger";
    panel->StartPlayersAnsweredAnimation({best, friendly, mine}, [&] { isOver = true; });
    Run(0.7);
    EXPECT_EQ(LookOf(1), AnswerButtonLayout::WRONG);
    EXPECT_EQ(LookOf(2), AnswerButtonLayout::CORRECT);
    EXPECT_EQ(app->GetMatchData()->players[3].score, 0);
    Run(0.5 + 0.6);
    EXPECT_EQ(app->GetMatchData()->players[3].score, 80);
    EXPECT_EQ(app->GetMatchData()->players[0].score, 80) << "a joker shares";
    QList<int> places;
    for (const View& card : FindAll("mQuestionPanelPlayerLayout"))
        places.append(int(card.LocalPosition().x() + 0.1));
    EXPECT_EQ(places.first(5), (QList{135, 540, 742, 337, 945})) << "equal scores stay in their order";
    EXPECT_EQ(Find("mRankText", 2).Color(), QColor(255, 227, 42)) << "the player's own place";
    Run(0.2);
    EXPECT_FALSE(isOver);
    Run(0.4);
    EXPECT_TRUE(isOver);
}

TEST_F(QuestionPanelTest, TheNextQuestionEndsARevealThatStillRuns)
{
    Open();
    AskNext(0);
    QList<PlayerAnswer> summary;
    for (const Player& player : app->GetMatchData()->players) {
        PlayerAnswer answer;
        answer.uid = player.uid;
        answer.is_correct = true;
        answer.score = 50;
        summary.append(answer);
    }
    bool isOver = false;
    panel->StartPlayersAnsweredAnimation(summary, [&] { isOver = true; });
    Run(1.3);
    AskNext(1);
    Run(5);
    for (const Player& player : app->GetMatchData()->players)
        EXPECT_EQ(player.score, 50);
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
    Click(View(Answer(2)));
    Click(View(Answer(0)));
    ASSERT_TRUE(RunUntil([this] { return server->asked["answer"] > 0; }));
    Answered("me", 2, 80);
    Run(0.3);
    EXPECT_TRUE(avatar.IsDrawn());
    EXPECT_EQ(Shown("txtPoint"), "80 puan");
    EXPECT_EQ(server->asked["answer"], 1);
}

TEST_F(QuestionPanelTest, ComingBackShowsWhatTheServerKnows)
{
    Open();
    const auto comeBack = [this](double secondsAgo) {
        Ask(2, "Hangisi?", {}, secondsAgo);
        panel->SetData({});
        panel->PrepareForReconnection();
        Run(0.3);
    };
    comeBack(4);
    EXPECT_EQ(Shown("txtRemainingTimeCount"), "00:06");
    Player& me = app->GetMatchData()->players[1];
    me.acted_in_turn = true;
    me.last_answer = 1;
    me.last_rem_time = 77;
    comeBack(4);
    EXPECT_EQ(Shown("txtPoint"), "77 puan");
    EXPECT_EQ(LookOf(1), AnswerButtonLayout::MARKED);
    me.acted_in_turn = false;
    comeBack(30);
    EXPECT_TRUE(View(Answer(1)).Find("mOverlay").IsActive()) << "too late";
    Click(View(Answer(1)));
    Run(0.3);
    EXPECT_EQ(LookOf(1), AnswerButtonLayout::DEFAULT);

    GameStateData booster;
    booster.gameState = GameState::BOOSTER;
    app->SetGameStateData(booster);
    me.score = 30;
    panel->SetData({});
    panel->PrepareForReconnection();
    EXPECT_EQ(Shown("txtScore", 1), "30") << "only the cards: there is no question";
}
