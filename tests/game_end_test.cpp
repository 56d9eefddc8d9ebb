#include "engagement/ReminderManager.h"
#include "engine/Stage.h"
#include "fixture/SignedInGame.h"
#include "mainscene/MainHeaderLayout.h"
#include "match/GameEndPanel.h"
#include "protocol/EconomyMessages.h"

// The results of a match that has just ended, on an empty page.
class GameEnd : public SignedInGame
{
protected:
    void SetUp() override
    {
        SignedInGame::SetUp();
        ASSERT_TRUE(LoadBundles());
        server->levers.silent = true;
        app->GetMyUser().totalMatchCount = 5;
    }
    void TearDown() override
    {
        ReminderManager::Destroy(false);
        SignedInGame::TearDown();
    }

    struct Result
    {
        const char* name;
        int score, trophy = 0, coin = 0, bet = 0;
    };
    // The first one is the player. The server's answer has changed his record already.
    void Show(const QList<Result>& results, bool isFriendly = false)
    {
        match = std::make_shared<MatchData>();
        match->isFriendly = isFriendly;
        match->state = AppState::ENDED;
        match->totalQuestions = 8;
        GameEndData data;
        for (const Result& result : results) {
            Player player;
            player.uid = match->players.empty() ? "me" : result.name;
            player.nickname = result.name;
            player.score = result.score;
            player.trophy = 500;
            player.customization.avatar_id = int(match->players.size()) + 1;
            player.customization.cover_image = int(match->players.size()) + 1;
            match->players.push_back(player);
            data.playersDeltaTrophies.append({result.trophy, result.coin, result.bet, player.uid, true});
        }
        app->SetMatchData(match);
        app->GetMyUser().trophyCount = 500 + results.first().trophy;
        app->GetMyUser().coinCount = 1000 + results.first().coin;
        if (!panel)
            panel = GameEndPanel::Create(BaseLayout::GetSafeArea());
        panel->SetGameEndData(data, match);
        panel->UpdateUI();
        panel->SetCancelable<GameEndPanel>(false, true, true);
        panel->Show();
        Run(0.4);
    }
    static View Find(const char* name) { return View(Stage::SceneLayer()).Find(name); }
    static QString TextOf(const char* name) { return Label(Find(name)).Text(); }
    static QStringList Rows()
    {
        QStringList rows;
        for (const View& row : Find("titleContainer").Parent().Parent().Children()) {
            if (row.Item()->objectName() == "mGameEndPanelPlayerLayouts" && row.IsActive())
                rows.append(Label(row.Find("txtRank")).Text() + ' ' + Label(row.Find("txtNickname")).Text() + ' ' + Label(row.Find("txtScore")).Text() + ' ' + Label(row.Find("txtTrophy")).Text());
        }
        return rows;
    }

    std::shared_ptr<MatchData> match;
    GameEndPanel* panel = nullptr;
};

TEST_F(GameEnd, PlayersStandInTheOrderOfTheirScores)
{
    Show({{"Ceren", 50, 12, 40}, {"Ada", 30}, {"Kaan", 50}, {"Can", 10}});
    EXPECT_EQ(Rows(), QStringList({"1 CEREN 50 512", "2 KAAN 50 500", "3 ADA 30 500", "4 CAN 10 500"}));
    EXPECT_EQ(TextOf("txtDeltaTrophy"), "+12");
}
TEST_F(GameEnd, Looks)
{
    ads.isReady = true;
    PictureInBothLanguages("results", [this] { Show({{"Ceren Yıldız", 585, 24, 60}, {"Hannah Price", 640}, {"Oğuzhan Büyükçelebioğlu", 430}, {"Theo Marsh", 315}, {"Ada", 200}}); });
    Run(0.6);
    Picture("results_reward_1");
    Run(1.2);
    Picture("results_reward_2");
    Run(3);
    Picture("results_reward_3");
}
