/*
 * Checks the list of past matches and the list of past duels, from single rows up to the whole
 * panel. Rows are filled from made-up matches. For the panel, a test waits until its question has
 * reached the server, then hands it an answer and reads the names, backgrounds and buttons that
 * appear. Timing is part of what is checked, since an answer counts only while the panel waits for
 * one. The last test takes pictures of the full and the empty lists.
 */
#include "core/Extension.h"
#include "core/Strings.h"
#include "engine/Stage.h"
#include "fixture/SignedInGame.h"
#include "profile/MatchHistoryPanel.h"

class MatchHistories : public SignedInGame
{
protected:
    void SetUp() override
    {
        SignedInGame::SetUp();
        // The server leaves questions unanswered, so each test decides itself when an answer comes
        // and what it holds.
        server->levers.silent = true;
    }
    static Friend Make(const QString& uid)
    {
        Friend player;
        player.uid = uid;
        player.nickname = uid;
        // Keeps the avatar between 1 and 8 and the same for the same uid: "ada" has three letters
        // and gets 4.
        player.customization.avatar_id = 1 + int(uid.size()) % 8;
        return player;
    }
    // A match of these players, the winner first
    MatchHistory Match(const QStringList& uids) const
    {
        MatchHistory match;
        match.created_at = int(app->GetServerTime()) - 7300;
        for (const QString& uid : uids) {
            match.profiles.append(Make(uid));
            // The size already counts the player just added, so the winner gets 800 and 14, the
            // second 700 and 4, the third 600 and -6. Prepending puts the winner last here but
            // first in profiles, so a row that paired the two lists by position would show wrong
            // values.
            match.game_over_data.prepend({uid, 900 - 100 * int(match.profiles.size()), 24 - 10 * int(match.profiles.size()), 2});
        }
        return match;
    }
    // A finished duel. The player is side 0, the opponent side 1; a `winner` of 2 is a draw.
    QByteArray Duel(int id, const char* opponent, int myScore, int score, int winner, const char* state = "game_over") const
    {
        // A higher id means an older duel, by 4000 seconds for each step. The opponent's name
        // fills several places and must hold no quote, backslash or percent sign with a digit.
        return QString(R"({"id": %1, "players": ["me", "%2"], "opponent": {"uid": "%2", "nickname": "%2", "customization": {"avatar_id": 3}},
                          "score": [%3, %4], "winner_side": %5, "vs_state": "%6", "created_at": %7})")
            .arg(id).arg(opponent).arg(myScore).arg(score).arg(winner).arg(state).arg(qint64(app->GetServerTime()) - 4000 * id).toUtf8();
    }
    void ReceiveDuels(const QByteArrayList& duels) { Receive("vs_matches", R"({"vs_matches": [)" + duels.join(',') + "]}"); }
    static MatchHistoryItemLayout* MakeRow()
    {
        const View row = PoolManager::Instance()->PullFromPool(PoolObjectType::MATCH_HISTORY_ITEM, BaseLayout::GetSafeArea());
        row.SetWidth(1000);
        return qobject_cast<MatchHistoryItemLayout*>(row.Item());
    }
    static QString Outcome(MatchHistoryItemLayout* row) { return View(row).Find("mWinBg").IsActive() ? "won" : View(row).Find("mLoseBg").IsActive() ? "lost" : ""; }
    static View Find(const char* name) { return View(Stage::SceneLayer()).Find(name); }
    // The names that a list or a row shows
    static QStringList Names(const View& in)
    {
        // Goes down through the children in order and skips whatever is hidden, so a nickname
        // inside an inactive part is not listed.
        QStringList names;
        for (const View& view : in.Children()) {
            if (view.IsActive())
                names += view.Item()->objectName() == "txtNickname" ? QStringList(Label(view).Text()) : Names(view);
        }
        return names;
    }
};

TEST_F(MatchHistories, ThePlaceTellsHowAMatchEnded)
{
    MatchHistoryItemLayout* row = MakeRow();
    // Second place wins among four but not between two, and the last of two is not marked as lost,
    // unlike the last of four. All cases share one row, so a background left over from the case
    // before would show up.
    const std::pair<QStringList, const char*> cases[] = {
        {{"me", "a"}, "won"}, {{"a", "me"}, ""}, {{"a", "me", "b", "c"}, "won"}, {{"a", "b", "me", "c"}, ""}, {{"a", "b", "c", "me"}, "lost"}, {{"a", "b"}, ""}};
    for (const auto& [uids, outcome] : cases) {
        row->SetData(Match(uids));
        EXPECT_EQ(Outcome(row), outcome) << qPrintable(uids.join(' '));
    }
}

TEST_F(MatchHistories, ARowThatIsUsedAgainShowsNothingOfTheMatchBefore)
{
    MatchHistoryItemLayout* row = MakeRow();
    row->SetData(Match({"me", "ada", "bora"}));
    EXPECT_EQ(Label(View(row).Find("txtDeltaTrophy")).Text(), "+14");

    MatchHistory match = Match({"can", "gone", "me"});
    match.is_friendly = true;
    // The result of "gone" stays in game_over_data while the profile is missing, so the row has to
    // cope with a result that has no player.
    match.profiles.removeAt(1);
    row->SetData(match);
    // The names of the first match must be gone, and the player's own place shows no nickname,
    // which leaves one name.
    EXPECT_EQ(Names(View(row)), QStringList("CAN"));
    const QList<View> players = View(row).Find("mContentRectTransform").Children();
    EXPECT_FALSE(players[1].IsActive());
    // As third of three the player has -6 trophies, but a friendly match shows the last number of
    // the result instead, which is 2.
    EXPECT_EQ(Label(players[2].Find("txtDeltaTrophy")).Text(), "+2");
}

TEST_F(MatchHistories, AFinishedMatchMakesTheHeldHistoryOld)
{
    app->SetMatchHistoryData({Match({"me", "ada"})});
    const View panel(MatchHistoryPanel::Open());
    // Leaves time in which a question would have gone out, so that the count of 0 means something.
    Run(0.6);
    EXPECT_EQ(server->asked["get_match_history"], 0);
    panel.Destroy();
    Receive("game_over", R"({"players": [{"uid": "me", "delta_trophy": 3}]})");
    MatchHistoryPanel::Open();
    EXPECT_TRUE(RunUntil([this] { return server->asked["get_match_history"] == 1; }));
    Receive("match_history", R"({"history": []})");
    EXPECT_TRUE(Find("mNoClassicMatchHistoryTitle").IsActive());
}

TEST_F(MatchHistories, DuelsComeWithTheAnswerToThePanelsOwnQuestion)
{
    MatchHistoryPanel::Open(true);
    ASSERT_TRUE(RunUntil([this] { return server->asked["get_vs_matches"] == 1; }));
    // Duel 2 is still at a question, so this is not taken as the answer to the panel, and even the
    // finished duel 1 gives no row.
    ReceiveDuels({Duel(1, "ada", 2, 1, 0), Duel(2, "bora", 0, 0, 0, "question")});
    const View list = Find("mZindleMatchHistoryListAdapter");
    EXPECT_TRUE(Names(list).isEmpty());
    ReceiveDuels({Duel(3, "ada", 2, 1, 0), Duel(4, "bora", 0, 1, 0), Duel(5, "can", 1, 1, 2)});     // bora has more points, but has given up
    // The panel has its answer by now, so this empty one must not clear the rows.
    ReceiveDuels({});
    Run(0.6);
    const View mark = Find("imgSelectedTab");
    EXPECT_GT(mark.LocalPosition().x(), 0) << "the second tab is chosen";
    const QString you = Extension::ToVXUpper(LocalizationManager::GetString(Strings::MULTIPLE_USE_YOU));
    EXPECT_EQ(Names(list), QStringList({you, "ADA", you, "BORA", "CAN", you}));

    const QList<View> rows = Widget<RecyclerView>(list)->GetDisplayItems();
    EXPECT_TRUE(rows[1].Find("mWinBg").IsActive());
    EXPECT_FALSE(rows[2].Find("mLoseBg").IsActive()) << "a draw is not lost";
    Click(rows[1].Find("btnRematch"));
    // Asking for a rematch changes the tapped row alone, and a refusal from the server gives that
    // row its button back.
    Run(0.1);
    EXPECT_TRUE(rows[1].Find("goRequestSentLabel").IsActive());
    EXPECT_TRUE(rows[0].Find("btnRematch").IsActive());
    ASSERT_TRUE(RunUntil([this] { return server->asked["vs_matchup_request"] == 1; }));
    ReceiveError("vs_matchup_request", "unknown");
    EXPECT_TRUE(rows[1].Find("btnRematch").IsActive());
    Run(0.5);
    Click(BaseLayout::GetSafeArea().Find("AlertPopup").Find("btnPositive"));        // closes the alert that explains the refusal
    Run(0.5);
    // A tap on the row away from its button asks the server for that duel.
    Click(rows[0].Find("txtMatchTime"));
    EXPECT_TRUE(RunUntil([this] { return server->asked["vs_match"] == 1; }));
}

TEST_F(MatchHistories, IsNotEmptyOnlyBecauseItsAnswerNeverComes)
{
    MatchHistoryPanel::Open(true);
    // Has to outlast the panel's own waiting time. If that grows beyond 11 seconds, this must grow
    // with it.
    Run(11);
    ReceiveDuels({});
    EXPECT_FALSE(Find("mNoZindleMatchHistoryTitle").IsActive()) << "the panel has given up waiting, so it ignores this answer";
}

TEST_F(MatchHistories, Looks)
{
    ASSERT_TRUE(LoadBundles());
    // Seven players make a long row, and the matches below add a duel, a last place and a player
    // alone.
    MatchHistory lobby = Match({"Hannah Price", "Oğuzhan", "Theo", "me", "Ada", "Bora", "Can"});
    lobby.is_friendly = true;
    app->SetMatchHistoryData({Match({"me", "Işıl Ağaoğlu", "Mert Kaya", "Theo", "Ada"}), lobby, Match({"Ada", "me"}), Match({"Mert", "Theo", "Can", "Ada", "me"}), Match({"me"})});
    PictureInBothLanguages("match_history", [] { MatchHistoryPanel::Open(); Run(0.6); });
    PictureInBothLanguages("match_history_duels", [this] {
        MatchHistoryPanel::Open(true);
        Run(0.6);
        ReceiveDuels({Duel(1, "Işıl Ağaoğlu", 2, 1, 0), Duel(2, "Oğuzhan Büyükçelebioğlu", 1, 2, 1), Duel(3, "Ada", 1, 1, 2)});
        Run(0.6);
        // Finds the first such button, so the picture shows one row after its request and the
        // others before.
        Click(Find("btnRematch"));
        Run(0.3);
    });
    PictureInBothLanguages("match_history_empty", [this] {
        MatchHistoryPanel::Open(true);
        Run(0.6);
        // Comes while the panel still waits, so here the empty answer counts and the title for no
        // duels may appear.
        ReceiveDuels({});
        Run(0.6);
    });
}
