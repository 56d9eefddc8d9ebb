/*
 * Plays duels between the player and a rival on a test server and compares what App then holds
 * (the open match, the duel's row in the list, the user's balances) with what the messages should
 * leave. Messages come by two routes: requests of either side go through the server, while Receive
 * hands App a message text directly. Row() and Match() are views of the same duel that App keeps
 * apart, so many tests check both. App often changes some time after a request, so the tests wait
 * for a message or a condition before they check.
 */
#include "Connections.h"
#include "fixture/DuelGame.h"
#include "protocol/VersusChatMessages.h"
#include "ui/IndicatorLayout.h"
#include <QTest>

// What App makes of the messages about duels.
class VersusState : public DuelGame
{
protected:
    // Looks the row up anew at each call, so it follows changes of the list. The row must exist,
    // because the pointer isn't checked.
    const VersusListItemData& Row() const { return *app->GetVersusListItem(id); }
    // The question counts from 0 and belongs to the first round only. App must hold the match and
    // that question already.
    const VersusPlayer& RivalOn(int question) const { return *Match()->OppEntry(Match()->rounds[0].questions[question]); }
};

// The player answers three questions right. The rival gets one right, one wrong, wins that one
// back with an extra life, fails the third and then attacks. So the player takes the round and the
// row ends at 1:0.
TEST_F(VersusState, FollowsARoundOfBoth)
{
    OpenDuel();
    PlayerAnswers(true, "vs_next_question");
    PlayerAnswers(true, "vs_next_question");
    EXPECT_TRUE(Match()->IsMyTurn());
    PlayerAnswers(true, "vs_next_turn");
    EXPECT_FALSE(Match()->IsMyTurn());
    EXPECT_FALSE(Row().is_my_turn);
    EXPECT_EQ(Row().my_score, 0) << "the row counts rounds, not points";
    // The favourite categories may come later than the change of turn, so this waits for them
    // instead of checking at once.
    EXPECT_TRUE(RunUntil([this] { return !app->GetMyUser().favorite_categories.isEmpty(); }));

    RivalAnswers(true, "vs_next_question");
    EXPECT_EQ(RivalOn(0).answer_type, "correct");
    EXPECT_GT(RivalOn(0).score, 0);
    RivalAnswers(false, "vs_next_state");
    EXPECT_EQ(Match()->vs_state, VersusRoundState::EXTRA_LIFE);
    EXPECT_EQ(RivalOn(1).answer_type, "wrong");
    // Nothing waits for a message here; the rival's next answer does that. This answer then
    // belongs to the extra life of question 1, not to a new question.
    server->Ask(rival, "vs_extra_life", {{"match_id", id}, {"accepted", true}, {"with", "ad"}});
    RivalAnswers(true, "vs_next_question");
    // The next lines read through extra_life, so the test has to stop here if it is missing.
    ASSERT_TRUE(RivalOn(1).extra_life);
    EXPECT_EQ(RivalOn(1).answer_type, "wrong") << "the extra life has an entry of its own";
    EXPECT_EQ(RivalOn(1).extra_life->GetOppPlayer()->answer_type, "correct");
    EXPECT_EQ(RivalOn(1).extra_life->GetMyPlayer()->answer_type, "");
    RivalAnswers(false, "vs_next_state");
    // Without "accepted" the extra life is turned down, and the round goes on to the attack
    // instead of another question.
    RivalAsks("vs_extra_life", {{"match_id", id}}, "vs_next_state");
    EXPECT_EQ(Match()->vs_state, VersusRoundState::ATTACK);
    // Question 1 counts with the score of its extra life; the entry of the wrong answer is left
    // out of the sum.
    EXPECT_EQ(Match()->GetOppBoardPlayer()->round_scores[0], RivalOn(0).score + RivalOn(1).extra_life->GetOppPlayer()->score + RivalOn(2).score);

    RivalAttacks();
    // The first round is rounds[0], but current_round counts from 1, so it is 2 once that round is
    // over.
    EXPECT_EQ(Match()->current_round, 2);
    EXPECT_TRUE(Row().is_my_turn);
    EXPECT_EQ(Row().my_score, 1);
    EXPECT_EQ(Row().opponent_score, 0);
    EXPECT_EQ(CountOf(App::VERSUS_MATCH_YOUR_TURN_EVENT), 1);
}

TEST_F(VersusState, TheLastAnswerBeforeHeLeavesCountsForTheChest)
{
    OpenDuel();
    PlayerAsks("vs_get_question", {{"id", id}}, "vs_get_question");
    // The question has to be fetched before this. From here App holds no match, so the answer's
    // score must reach the chest without one.
    app->ClearVersusMatchData();
    PlayerAsks("vs_answer", {{"match_id", id}, {"answer", Right()}}, "vs_next_question");
    EXPECT_TRUE(RunUntil([this] { return app->GetMyUser().daily_chest.total_score > 0; }));
}

// The rival's question came after the duel had been read, so App has to read the duel again.
TEST_F(VersusState, SeesAnswersToQuestionsThatItDoesNotHold)
{
    // With false the rival has the first turn, so the player's copy of the duel starts without
    // questions.
    OpenDuel(false);
    ASSERT_TRUE(Match()->rounds[0].questions.isEmpty());
    RivalAnswers(true, "vs_next_question");
    ASSERT_TRUE(RunUntil([this] { return !Match()->rounds[0].questions.isEmpty(); }));
    EXPECT_EQ(RivalOn(0).answer_type, "correct");
    // One answer has been given, so the round is worth just its score. Counting it both from the
    // message and from the new reading would show here.
    EXPECT_EQ(Match()->GetOppBoardPlayer()->round_scores[0], RivalOn(0).score);
}

TEST_F(VersusState, PaysAnExtraLifeOnlyWithGems)
{
    OpenDuel();
    // The free extra life is marked as used in App and in the server's account alike, so that
    // neither side lets the player have one for nothing.
    app->GetMyUser().freeUsageData.extra_life_used = true;
    account.profile["free_usage"]["extra_life_used"] = true;
    account.profile["gem"] = app->GetMyUser().gemCount = 100;
    // The ad goes first and leaves the 100 gems alone; the second pass then takes the price from
    // those 100. Only the first pair names its type, and the second is built from it.
    for (const auto& [payment, price] : {std::pair{ExtraLifeUseType::AD, 0}, {ExtraLifeUseType::GEM, app->GetParams().v1_extra_life_cost_gem}}) {
        const int before = app->GetMyUser().gemCount;
        PlayerAnswers(false, "vs_next_state");
        app->SendUseExtraLifeRequest(id, true, payment);
        ASSERT_TRUE(Arrives("vs_extra_life"));
        EXPECT_EQ(app->GetMyUser().gemCount, before - price);
        EXPECT_EQ(app->GetMyUser().gemCount, account.profile["gem"].get<int>());
        // Answers the question that the extra life gave, so the next pass can fail a new one and
        // be offered another.
        PlayerAnswers(true, "vs_next_question");
    }
}

TEST_F(VersusState, WhatADuelCostsIsPaidAfterItHasBeenLeft)
{
    OpenDuel();
    app->GetMyUser().freeUsageData.extra_life_used = true;
    account.profile["free_usage"]["extra_life_used"] = true;
    account.profile["gem"] = app->GetMyUser().gemCount = 100;
    PlayerAnswers(false, "vs_next_state");
    app->SendUseExtraLifeRequest(id, true, ExtraLifeUseType::GEM);
    // The match is dropped between the request and its reply, so the price has to be taken with no
    // match open.
    app->ClearVersusMatchData();
    ASSERT_TRUE(Arrives("vs_extra_life"));
    EXPECT_EQ(app->GetMyUser().gemCount, 100 - app->GetParams().v1_extra_life_cost_gem);
    OpenDuel(false);
    app->ClearVersusMatchData();
    account.profile["coin"] = 90;       // the game may read it after any of these
    for (const char* step : {"vs_instant_booster_used", "vs_next_state", "vs_next_round"}) {
        // Set back to 100 for each message, or the 90 left by the one before would let the next
        // pass without doing anything.
        app->GetMyUser().coinCount = 100;
        Receive(step, R"({"coin": 90, "gem": 7, "state": "question", "match_id": )" + QByteArray::number(id) + '}');
        EXPECT_EQ(app->GetMyUser().coinCount, 90) << step;
    }
}

// The indicator of another request stays when a duel is read. A duel that comes too late doesn't open.
TEST_F(VersusState, ADuelThatIsReadEndsOnlyTheWaitForItself)
{
    OpenDuel();
    const auto isWaiting = [] { return !BaseLayout::GetSafeArea().Find("IndicatorLayout").IsNull(); };
    IndicatorLayout::Create()->Show();              // as for a purchase
    app->SendGetVersusMatchRequest();               // as after each move of the rival
    ASSERT_TRUE(Arrives("vs_match"));
    EXPECT_TRUE(isWaiting());
    // Unlike the reading in the background above, this one leaves no indicator behind.
    ReadDuel();
    EXPECT_FALSE(isWaiting());

    app->ClearVersusMatchData();
    // The reply to the next vs_match is lost, so the wait that Open starts can only end by itself,
    // within the 11 seconds that follow.
    server->levers.faults.push_back({"vs_match", Levers::Fault::Drop});
    MatchUp::Open(id);
    Run(11);
    EXPECT_FALSE(isWaiting());
    // The dropped reply never comes, so a second request brings the same message late, when nobody
    // waits for the duel any more.
    PlayerAsks("vs_match", {{"id", id}}, "vs_match");
    EXPECT_FALSE(Match()) << "the player has been told that it doesn't open";
}

TEST_F(VersusState, WhoGivesUpHasLostWhateverTheScores)
{
    // isMine says both who has the turn and who gives up or runs out of time; isWon is its
    // opposite in each case.
    struct Case { const char* type; bool isMine; bool isWon; };
    for (const auto& [type, isMine, isWon] : {Case{"resign", true, false}, {"resign", false, true}, {"timeout", true, false}, {"timeout", false, true}}) {
        SCOPED_TRACE(type + std::string(isMine ? " mine" : " his"));
        OpenDuel(isMine);
        // Set by hand, so that finding it false later proves that the end of the match cleared it.
        app->GetVersusListItem(id)->is_request_sent = true;
        // Compared as a std::string, since == on two char pointers would compare addresses.
        // Whoever resigns sends the request himself, but a timeout is ended on the server
        // directly.
        if (type == std::string("resign"))
            isMine ? app->SendResignRequest(id) : server->Ask(rival, "vs_resign", {{"id", id}});
        else
            server::EndDuel(*server, *server->Get<server::Duels>().Find(id), "timeout", 0);
        messages.clear();
        ASSERT_TRUE(RunUntil([this] { return Match()->IsMatchFinished(); }));
        // Comparing two truth values covers wins and losses with one line: the winner is the
        // player's side exactly when isWon is true.
        EXPECT_EQ(Match()->winner_side == Match()->GetMyPlayerSide(), isWon);
        EXPECT_EQ(int(Row().winner_side) == Row().GetMyPlayerSide(), isWon);
        EXPECT_EQ(Row().type, VersusListItemType::FINISHED_MATCH);
        EXPECT_FALSE(Row().is_request_sent) << "another rematch can be asked for";
        EXPECT_EQ(app->GetMyUser().trophyCount, account.profile["trophy"].get<int>());
        EXPECT_EQ(app->GetMyUser().coinCount, account.profile["coin"].get<int>());
        // The experience may arrive after the result, hence the wait.
        EXPECT_TRUE(RunUntil([this] { return app->GetMyUser().level.xp == account.profile["level"]["xp"]; }));
        ReadDuel();
        EXPECT_EQ(int(Row().winner_side) == Row().GetMyPlayerSide(), isWon) << "the result stays when the duel is read again";
    }
    // The four duels share one session with this rival, and the player won two and lost two of
    // them.
    EXPECT_EQ(app->GetVersusSessionData("oguz")->h2h, QList<int>({2, 2}));
}

TEST_F(VersusState, WhoOnceGaveUpUnheardWinsWhenTheNextRivalDoes)
{
    OpenDuel();
    // The connection closes at vs_game_over, so App never hears how its own resignation ended.
    // Anything it still remembers of it must not decide the next duel.
    server->levers.faults = {{.name = "vs_game_over", .kind = Levers::Fault::Close}};
    app->SendResignRequest(id);
    ASSERT_TRUE(Arrives("vs_matches")) << "the connection is back";
    OpenDuel();
    RivalAsks("vs_resign", {{"id", id}}, "vs_game_over");
    EXPECT_EQ(Match()->winner_side, Match()->GetMyPlayerSide());
    EXPECT_EQ(int(Row().winner_side), Row().GetMyPlayerSide());
}

TEST_F(VersusState, KeepsWhatTheTwoWrite)
{
    OpenDuel();
    // One message has to show in three places: the inbox of the open match, the unread count of
    // the row and the row's last chat line.
    RivalAsks("send_vs_msg", {{"vs_match_id", id}, {"type", "text"}, {"data", {{"body", "Selam"}}}}, "vs_chat_mgs_received");
    ASSERT_FALSE(Match()->inbox.isEmpty());
    EXPECT_EQ(Match()->inbox.first().data.body, "Selam");
    EXPECT_EQ(Row().unseen_msg, 1);
    ASSERT_TRUE(Row().GetLastChatData());
    EXPECT_EQ(Row().GetLastChatData()->data.body, "Selam");
    EXPECT_EQ(CountOf(App::VERSUS_MESSAGE_RECEIVED_EVENT), 1);
    app->SendGetVersusMatchRequest();
    ASSERT_TRUE(Arrives("vs_match"));
    EXPECT_EQ(Row().unseen_msg, 1) << "the message is unread until the player opens the chat";

    BaseUtilityController::SendWebSocketData([this] { VersusSwitchMuteChatRequest request; request.id = id; return request; }());
    ASSERT_TRUE(Arrives("chat_muted"));
    EXPECT_TRUE(Match()->DidIMutedChat());
    // The server still delivers this message, but with the chat muted neither the unread count nor
    // the number of events may grow beyond the 1 from before.
    RivalAsks("send_vs_msg", {{"vs_match_id", id}, {"type", "text"}, {"data", {{"body", "Orada mısın?"}}}}, "vs_chat_mgs_received");
    EXPECT_EQ(Row().unseen_msg, 1);
    EXPECT_EQ(CountOf(App::VERSUS_MESSAGE_RECEIVED_EVENT), 1);

    // Another duel may be open when the player's own line comes back.
    const int session = Match()->session_id;
    VersusMatchData other;
    // Both ids differ from those of the first duel, so the reply can't be taken for one that
    // belongs to the open match.
    other.id = id + 1;
    other.session_id = session + 1;
    app->SetVersusMatchData(std::make_shared<VersusMatchData>(other));
    PlayerAsks("send_vs_msg", {{"vs_match_id", id}, {"type", "text"}, {"data", {{"body", "Geldim"}}}}, "vs_chat_msg_sent");
    // The line is filed under the session it was written in, although another match is open, whose
    // inbox stays empty.
    EXPECT_EQ(app->GetVersusSessionData(session)->last_msg->data.body, "Geldim");
    EXPECT_TRUE(Match()->inbox.isEmpty());
}

TEST_F(VersusState, AnInvitationGoesWhenTheTwoMeetElsewhere)
{
    server->Ask(rival, "vs_matchup_request", {{"req_type", "invite"}, {"vs_type", "1v1"}, {"to_id", "me"}});
    ASSERT_TRUE(Arrives("vs_match_invited"));
    // The duel begins on the server without the invitation being accepted. The list must still end
    // with one row for this rival, not an invitation beside a running match.
    server::BeginDuel(*server, "like", rival, account);
    ASSERT_TRUE(Arrives("1v1_swipe_match_started"));
    ASSERT_EQ(app->GetVersusListData().size(), 1);
    EXPECT_EQ(app->GetVersusListData()[0].type, VersusListItemType::ACTIVE_MATCH);
}

TEST_F(VersusState, AnInvitationGoesWhenItsDuelBeganWhileThePlayerWasAway)
{
    Receive("vs_match_invited", R"({"request": {"id": 7, "vs_type": "1v1", "created_at": 5, "opponent": {"uid": "oguz", "nickname": "Oğuz"}}})");
    // The order matters. A finished duel with the same rival leaves the invitation and adds no
    // row; a running one then takes its place, after which no invitation would be left to test.
    for (const auto& [state, left] : {std::pair{"game_over", VersusListItemType::INVITATION}, {"question", VersusListItemType::ACTIVE_MATCH}}) {
        Receive("vs_matches", QByteArray(R"({"vs_matches": [{"id": 3, "players": ["oguz", "me"], "opponent": {"uid": "oguz"}, "vs_state": ")") + state + "\"}]}");
        ASSERT_EQ(app->GetVersusListData().size(), 1) << state;
        EXPECT_EQ(app->GetVersusListData()[0].type, left) << state;
    }
}

TEST_F(VersusState, AnInvitationWhoseNewsGotLostWithTheConnectionIsThereAfterIt)
{
    Enter(Scenes::VERSUS);
    server->levers.faults = {{.name = "vs_match_invited"}};
    server->Ask(rival, "vs_matchup_request", {{"req_type", "invite"}, {"vs_type", "1v1"}, {"to_id", "me"}});
    // Only the player's sockets close; the rival stays connected. The invitation can then reach
    // the list only after the player is back.
    server->CloseSockets("me");
    EXPECT_TRUE(RunUntil([this] { return app->GetVersusListData().size() == 1; }));
}

TEST_F(VersusState, NewsThatIsUnderWayWhenThePlayerLeavesForAMomentIsThereAfterwards)
{
    // Held back for 60 seconds, so the news is still on its way when the game is paused and
    // resumed about 5 seconds later.
    server->levers.faults = {{.name = "vs_match_invited", .kind = Levers::Fault::Delay, .seconds = 60}};
    server->Ask(rival, "vs_matchup_request", {{"req_type", "invite"}, {"vs_type", "1v1"}, {"to_id", "me"}});
    BaseTemplateController::SetApplicationPaused(true);
    Run(5);
    BaseTemplateController::SetApplicationPaused(false);
    EXPECT_TRUE(RunUntil([this] { return app->GetVersusListData().size() == 1; }));
    EXPECT_FALSE(server->asked.contains("get_vs_match_requests")) << "after so short an absence the game reads nothing again";
}

TEST_F(VersusState, ARivalWhoComesAndWritesWhileThePlayerLeavesTheSearchForAMomentIsThereAfterwards)
{
    PlayerAsks("vs_matchup_request", {{"req_type", "random"}, {"vs_type", "1v1"}}, "1v1_match_started");
    const VersusListItemData& row = app->GetVersusListData()[0];
    // The search already has a match and a row, but no opponent until a rival joins.
    ASSERT_FALSE(row.opponent);
    BaseTemplateController::SetApplicationPaused(true);
    // Until the server counts the player as offline, the rival's messages could still go out over
    // the old connection and the test would prove nothing.
    ASSERT_TRUE(RunUntil([this] { return !server->connections->IsOnline("me"); }));
    server->Ask(rival, "vs_matchup_request", {{"req_type", "random"}, {"vs_type", "1v1"}});
    server->Ask(rival, "send_vs_msg", {{"vs_match_id", row.match_id}, {"type", "text"}, {"data", {{"body", "Selam"}}}});
    BaseTemplateController::SetApplicationPaused(false);
    EXPECT_TRUE(RunUntil([&] { return Match()->opponent && row.opponent && row.unseen_msg == 1; }));
}

TEST_F(VersusState, NewsThatNoFrameHasSeenBeforeThePlayerLeavesForAMomentIsThereAfterwards)
{
    server->Ask(rival, "vs_matchup_request", {{"req_type", "invite"}, {"vs_type", "1v1"}, {"to_id", "me"}});
    // Only Qt's event loop runs here, not the game's frames, so the message can arrive without the
    // game having handled it.
    QTest::qWait(200);              // enough for the message to arrive; if not, the server sends it again
    BaseTemplateController::SetApplicationPaused(true);
    BaseTemplateController::SetApplicationPaused(false);
    EXPECT_TRUE(RunUntil([this] { return app->GetVersusListData().size() == 1; }));
}

TEST_F(VersusState, ARefusedInvitationLeadsToTheMatchThatRuns)
{
    OpenDuel();
    Receive("vs_match_invited", R"({"request": {"id": 7, "vs_type": "1v1", "created_at": 5, "opponent": {"uid": "oguz", "nickname": "Oğuz"}}})");
    ASSERT_EQ(app->GetVersusListData().size(), 2);
    // The duel with this rival still runs, so the server answers has_active_match. App then drops
    // the invitation, and the alert's button leads to the running match.
    app->Challenge("oguz");
    ASSERT_TRUE(Arrives("has_active_match"));
    EXPECT_EQ(app->GetVersusListData().size(), 1);
    const View alert = View(BaseLayout::GetSafeArea()).Find("AlertPopup");
    Run(0.6);
    Click(alert.Find("btnPositive"));
    EXPECT_TRUE(Arrives("vs_match"));
}

TEST_F(VersusState, ATurnThatPassedUnheardIsReadAfterTheConnectionIsBack)
{
    OpenDuel(false);
    app->GetVersusListItem(id)->is_request_sent = true;
    server->CloseSockets();
    ASSERT_TRUE(Arrives("vs_matches"));
    // The object is left open on purpose: each use below adds its own state and closes it.
    const QByteArray match = QByteArray("{\"id\":") + QByteArray::number(id) + ",\"players\":[\"oguz\",\"me\"],\"opponent\":{\"uid\":\"oguz\"}";
    // The turn is an index into players, so 1 means "me". The match still runs, so the pending
    // request on its row has to stay.
    Receive("vs_matches", "{\"vs_matches\":[" + match + ",\"turn\":1,\"vs_state\":\"question\"}, {\"id\":99,\"vs_state\":\"game_over\"}]}");
    EXPECT_TRUE(app->GetVersusListItem(id)->is_my_turn);
    EXPECT_TRUE(app->GetVersusListItem(id)->is_request_sent);
    EXPECT_FALSE(app->GetVersusListItem(99)) << "a finished duel that wasn't in the list belongs to the history";

    Receive("vs_matches", "{\"vs_matches\":[" + match + ",\"vs_state\":\"game_over\"}]}");
    EXPECT_FALSE(app->GetVersusListItem(id)->is_request_sent) << "after the end of the match a rematch can be asked for again";
}
