#include "app/AnalyticsManager.h"
#include "app/App.h"
#include "app/EnergyTimerManager.h"
#include "core/BaseLayout.h"
#include "core/ScenesManager.h"
#include "core/Strings.h"
#include "fixture/SignedInGame.h"
#include "protocol/ApiMessages.h"

// The application object and what it makes of the server's messages.
class AppTest : public SignedInGame
{
protected:
    void SetUp() override
    {
        SignedInGame::SetUp();
        server->levers.silent = true;
        app->SetParamsData({R"({"energy_capacity": 25, "energy_match_cost": 5, "energy_renew_min": 10, "energy_renew_amount": 1, "watch_earn_reward": 40})", 1});
        User me;
        me.uid = "me";
        me.gemCount = 100;
        me.coinCount = 1000;
        me.energyCount = 20;
        me.lastEnergyAt = app->GetServerTime();
        me.totalMatchCount = 3;
        app->SetMyUser(me);
    }
};

TEST_F(AppTest, AMatchTakesEnergyButNotTheFirstNorAFriendlyOne)
{
    const struct { int matches; const char* payload; int energy; } cases[] = {
        {0, R"({"uid": "m", "is_friendly": false})", 20},
        {3, R"({"uid": "m", "is_friendly": false})", 15},
        {3, R"({"uid": "m", "is_friendly": true})", 20}};
    for (const auto& c : cases) {
        app->GetMyUser().energyCount = 20;
        app->GetMyUser().totalMatchCount = c.matches;
        Receive("match_created", c.payload);
        EXPECT_EQ(app->GetMyUser().energyCount, c.energy);
        EXPECT_EQ(app->GetMyUser().totalMatchCount, c.matches + 1);
    }
    app->GetMyUser().energyCount = 25;
    Receive("match_created", R"({"uid": "m"})");
    EXPECT_NEAR(app->GetMyUser().lastEnergyAt, app->GetServerTime(), 1) << "the energy was full, so its renewal begins now";

    Receive("game_over", R"({"players": [{"uid": "other", "delta_trophy": 9}, {"uid": "me", "delta_trophy": 3}]})");
    EXPECT_FALSE(app->LastGameWon());
    EXPECT_EQ(app->GetMatchData()->state, AppState::ENDED);
}

// The third match is friendly: nobody gets trophies.
TEST_F(AppTest, ALossEndsAStreakUnlessTheMatchWasFriendly)
{
    const struct { int mine, other, streak, best; } matches[] = {{12, -6, 1, 1}, {12, -6, 2, 2}, {0, 0, 2, 2}, {-6, 12, 0, 2}, {12, -6, 1, 2}};
    const User& me = app->GetMyUser();
    for (const auto& match : matches) {
        Receive("game_over", QString(R"({"players": [{"uid": "ada", "delta_trophy": %1}, {"uid": "me", "delta_trophy": %2}]})").arg(match.other).arg(match.mine).toUtf8());
        EXPECT_EQ(std::pair(me.winStreak, me.bestWinStreak), std::pair(match.streak, match.best));
        EXPECT_EQ(std::pair(me.categoryStats.first().win_streak, me.categoryStats.first().best_win_streak), std::pair(match.streak, match.best));
    }
}

// A ranked match from the search to its end, and a lobby match into which the player comes back.
TEST_F(AppTest, TheHeldStateFollowsAPlayerThroughHisMatches)
{
    auto* scenes = ScenesManager::Instance();
    scenes->ClearStack();
    scenes->OnSceneLoaded(Scenes::MAIN);
    Receive("login_info", R"({"uid": "me", "timestamp": 1790000000, "sk": "key"})");

    const char* match = R"({"uid": "m1", "category": 4, "players": [{"uid": "me"}, {"uid": "ada"}], "total_questions": 5, "status": "inplay"})";
    Receive("match_created", match);
    ASSERT_TRUE(app->GetMatchData());
    EXPECT_EQ(app->GetMatchData()->uid, "m1");
    EXPECT_EQ(app->GetMatchData()->players.size(), 2);
    EXPECT_EQ(app->GetMyUser().energyCount, 15);
    app->GetMatchData()->GetMyPlayer()->score = 40;
    Receive("game_over", R"({"players": [{"uid": "ada", "delta_trophy": -3}, {"uid": "me", "delta_trophy": 12}],
        "summary": [{"uid": "ada", "score": 9}, {"uid": "me", "score": 15}]})");
    EXPECT_EQ(app->GetMyUser().daily_chest.total_score, 55) << "the score counts at once, not only when the results are shown";
    EXPECT_EQ(app->GetMatchData()->state, AppState::ENDED);
    EXPECT_TRUE(app->LastGameWon());
    ASSERT_TRUE(RunUntil([this] { return server->asked["my_profile"] == 1; })) << "what else the match has brought";

    // The player comes back into the game. The server answers only the sign-in; the test sends the rest.
    const auto comeBack = [this] {
        messages.clear();
        server->levers.silent = false;
        server->levers.faults = {{"my_profile"}};
        BaseTemplateController::SetApplicationPaused(true);
        BaseTemplateController::SetApplicationPaused(false);
        ASSERT_TRUE(Arrives("login_info"));
        server->levers.silent = true;
    };

    // The player comes back: the profile names a lobby and its running match.
    scenes->ClearStack();
    scenes->OnSceneLoaded(Scenes::GAME);
    comeBack();
    Receive("profile", R"({"uid": "ada", "gem": 7, "lobby_id": "hers"})");
    EXPECT_FALSE(app->IsResumeProfileResponse()) << "a screen has asked for this other player's profile";
    EXPECT_EQ(app->GetMyUser().gemCount, 100);
    Receive("profile", R"({"uid": "me", "gem": 90, "lobby_id": "l1", "match_id": "m2"})");
    EXPECT_TRUE(app->IsResumeProfileResponse());
    EXPECT_EQ(app->GetMyUser().gemCount, 90);
    Receive("lobby_data", R"({"id": "l1", "owner_id": "ada", "players": [{"uid": "ada"}, {"uid": "me"}], "bet": "coffee"})");
    Receive("owner_changed", R"({"uid": "me"})");
    ASSERT_TRUE(app->GetLobbyData());
    EXPECT_TRUE(app->GetLobbyData()->IsOwner("me"));
    EXPECT_EQ(CountOf(App::GAME_SCENE_ON_RESUME_EVENT), 0) << "the match has not been read yet";
    Receive("match_data", R"({"id": "m2", "category": 2, "is_friendly": true, "friendly_bet": "coffee", "next_question_id": 3, "game_status": "booster", "status": "inplay",
        "question": {"id": 8, "text": "?", "options": ["a", "b", "c"]}})");
    EXPECT_EQ(CountOf(App::GAME_SCENE_ON_RESUME_EVENT), 1);
    EXPECT_TRUE(app->IsReconnectingToGame());
    EXPECT_TRUE(app->GetMatchData()->isFriendly);
    EXPECT_EQ(app->GetFriendlyBetType(), FriendlyBetType::COFFEE) << "the match began while the player was away";
    EXPECT_EQ(app->GetGameStateData()->gameState, GameState::BOOSTER);
    EXPECT_EQ(app->GetGameStateData()->questionCount, 3);
    EXPECT_EQ(app->GetGameStateData()->question->id, 8);

    // The player comes back once more, and the match is over.
    comeBack();
    Receive("profile", R"({"uid": "me"})");
    EXPECT_EQ(CountOf(App::GAME_SCENE_MATCH_GONE_EVENT), 1);
    EXPECT_FALSE(app->IsReconnectingToGame());
    scenes->ClearStack();
}

// A screen that asks for the player's own profile opens it, even over a running duel. An answer to ReadProfileAgain() must not do
// that.
TEST_F(AppTest, OneAnswerForEachProfileThatTheGameHasAskedFor)
{
    const auto isForAScreen = [this] {
        Receive("profile", R"({"uid": "me"})");
        return !app->IsResumeProfileResponse();
    };
    app->ReadProfileAgain();
    app->ReadProfileAgain();
    EXPECT_FALSE(isForAScreen());
    EXPECT_FALSE(isForAScreen());
    EXPECT_TRUE(isForAScreen());
    app->ReadProfileAgain();
    ReceiveError("my_profile", "server_error");
    EXPECT_TRUE(isForAScreen());

    app->ReadProfileAgain();
    server->levers.silent = false;
    messages.clear();
    server->CloseSockets();
    ASSERT_TRUE(Arrives("profile"));
    server->levers.silent = true;
    EXPECT_TRUE(isForAScreen()) << "what was asked over the old connection gets no answer any more";
}

TEST_F(AppTest, EnergyComesBackAlsoWhatFellDueWhileTheGameWasAway)
{
    app->GetMyUser().energyCount = 20;
    app->GetMyUser().lastEnergyAt = app->GetServerTime() - 25 * 60;
    EnergyTimerManager::Instance()->CheckEnergy();
    EXPECT_EQ(app->GetMyUser().energyCount, 22);
    Run(2);
    EXPECT_EQ(Heard(EnergyTimerManager::ENERGY_TIMER_REFRESH_EVENT).value(0).toInt(), 5 * 60 - 2);
    Run(5 * 60);
    EXPECT_EQ(app->GetMyUser().energyCount, 23);
}

TEST_F(AppTest, ATimeThatCannotBeGivesNoEnergy)
{
    const double now = app->GetServerTime();
    const struct { double lastEnergyAt; int energy; } cases[] = {{0, 3}, {now * 1000, 3}, {-1e12, 3}, {now - 86400 * 365, 25}};
    for (const auto& c : cases) {
        app->GetMyUser().energyCount = 3;
        app->GetMyUser().lastEnergyAt = c.lastEnergyAt;
        EnergyTimerManager::Instance()->CheckEnergy();
        EXPECT_EQ(app->GetMyUser().energyCount, c.energy) << c.lastEnergyAt;
    }
    app->GetMyUser().energyCount = 3;
    app->GetMyUser().lastEnergyAt = 0;
    EnergyTimerManager::Instance()->CheckEnergy();
    Run(10 * 60 + 1);
    EXPECT_EQ(app->GetMyUser().energyCount, 4) << "the time of the last energy is unknown, so the ten minutes begin with the check";
}

TEST_F(AppTest, APurchaseIsInTheRecordAtOnceAndAProfileThatFollowsHolds)
{
    Receive("purchased", R"({"product_id": "p", "currency": "gem", "cost": 50.0, "no_ads_duration": 7,
        "content": [{"content_type": "coin", "amount": 10}, {"content_type": "coin", "amount": 20}, {"content_type": "item", "item_type": "avatar", "item_id": 9}]})");
    EXPECT_EQ(CountOf(App::ON_PURCHASED_EVENT), 1);
    EXPECT_EQ(app->GetMyUser().gemCount, 50);
    EXPECT_EQ(app->GetMyUser().coinCount, 1030);
    EXPECT_EQ(app->GetMyUser().customization.avatar_id, 9);
    EXPECT_EQ(app->GetDots(PreferenceKey::DOT_ACTIVE_AVATARS), QList<int>{9});

    User fromServer = app->GetMyUser();
    fromServer.gemCount = 47;
    app->SetMyUser(fromServer);
    Run(6);
    EXPECT_EQ(app->GetMyUser().gemCount, 47) << "the price is not taken a second time";
    EXPECT_EQ(Heard(App::USER_DATA_CHANGED_EVENT).value(0).value<UserDataChanged>().oldUser.gemCount, 50);
}

TEST_F(AppTest, AdFreeDaysStartAtTheLaterOfNowAndTheOldEnd)
{
    const double now = app->GetServerTime(), day = 86400;
    const struct { double before; int days; double after; } cases[] = {
        {0, 7, now + 7 * day}, {now - 100 * day, 1, now + day}, {now + 3 * day, 1, now + 4 * day}, {-1, 7, -1}, {now, -1, -1}, {now + day, 0, now + day}};
    for (const auto& c : cases) {
        app->GetMyUser().noAdsEndsAt = c.before;
        Receive("purchased", QString(R"({"product_id": "p", "no_ads_duration": %1})").arg(c.days).toUtf8());
        EXPECT_NEAR(app->GetMyUser().noAdsEndsAt, c.after, 1);
    }
}

TEST_F(AppTest, ABannerTellsThatAFriendRequestWentOut)
{
    for (const char* status : {"pending", "sent"}) {
        Receive("friend_request_sent", qPrintable(QString(R"({"uid": "me", "fid": "can", "status": "%1"})").arg(status)));
        const View banner = BaseLayout::GetSafeArea().Find("NotificationPopup");
        EXPECT_EQ(!banner.IsNull(), qstrcmp(status, "sent") == 0);
        EXPECT_EQ(Label(banner.Find("txtAlert")).Text(), banner.IsNull() ? QString() : LocalizationManager::GetString(Strings::NOTIFICATION_FRIEND_REQUEST_SENT));
    }
}

TEST_F(AppTest, FriendRequestsAreToldApartByBothPlayers)
{
    Receive("friends_data", R"({"v": 4, "friends": [], "requests": [{"uid": "me", "fid": "ada", "status": "pending"},
        {"uid": "me", "fid": "can", "status": "pending"}, {"uid": "eda", "fid": "me", "status": "pending"}]})");
    EXPECT_EQ(app->GetFriendRequestCount(), 1);
    app->SetAllFriendRequestsRead();

    Receive("friend_request_accepted", R"({"uid": "can", "fid": "me", "profile": {"uid": "can", "nickname": "Can"}})");
    ASSERT_EQ(app->GetFriendsData().requests.size(), 2);
    EXPECT_EQ(app->GetFriendsData().requests[0].fid, "ada");
    EXPECT_TRUE(app->GetFriendsData().IsThisMyFriend("can"));
    EXPECT_EQ(app->GetFriendsData().version, 5);
    EXPECT_EQ(CountOf(App::FRIEND_REQUEST_ACCEPTED_EVENT), 1);

    Receive("friend_request_accepted", R"({"uid": "me", "fid": "eda", "profile": {"uid": "eda"}})");
    EXPECT_EQ(CountOf(App::FRIEND_REQUEST_ACCEPTED_EVENT), 1) << "the player's own acceptance is no news";

    Receive("friends_data", R"({"v": 9, "requests": [{"uid": "me", "fid": "ada"}, {"uid": "new", "fid": "me"}]})");
    EXPECT_FALSE(app->GetFriendsData().requests[0].is_new);
    EXPECT_TRUE(app->GetFriendsData().requests[1].is_new);
    Receive("friend_status_changed", R"({"uid": "nobody", "status": "online"})");
    Receive("friend_deleted", R"({"uid": "nobody"})");
}

TEST_F(AppTest, ConversationsGrowInOrderFromBothEnds)
{
    Receive("chat_sessions", R"({"sessions": []})");
    Receive("session_msgs", R"({"profile": {"uid": "ada"}, "msgs": [{"id": "4"}, {"id": "3"}]})");
    Receive("session_msgs", R"({"profile": {"uid": "ada"}, "msgs": [{"id": "2"}, {"id": "1"}]})");
    Receive("chat_msg_received", R"({"id": "5", "from_id": "ada", "to_id": "me", "profile": {"uid": "ada"}})");
    Receive("chat_msg_sent", R"({"id": "6", "from_id": "me", "to_id": "ada", "profile": {"uid": "ada"}})");
    QStringList ids;
    for (const PrivateMessage& message : *app->GetPrivateChatMessages("ada"))
        ids.append(message.id);
    EXPECT_EQ(ids, QStringList({"1", "2", "3", "4", "5", "6"}));
    ASSERT_EQ(app->GetChatSessions().size(), 1);
    EXPECT_EQ(app->GetChatSessions()[0].last_msg->id, "6");

    Receive("set_last_read_msg_id", R"({"pid": "ada", "status": "ok"})");
    EXPECT_EQ(app->GetChatSessions()[0].last_read_msg_id, "6");
    Receive("chat_session_deleted", R"({"pid": "ada", "status": "ok"})");
    EXPECT_TRUE(app->GetChatSessions().isEmpty());
    EXPECT_EQ(app->GetPrivateChatMessages("ada"), nullptr);
}

// App books each reward itself, whichever screen has asked for it. Some gains are played at once, or after the chest has opened; the
// others wait for a screen that plays them.
TEST_F(AppTest, EveryRewardIsInTheRecordAtOnce)
{
    const struct { const char* name; const char* payload; int User::* balance; int after; int DeltaCurrencyData::* delta; int played; } cases[] = {
        {"watch_earn_claimed", R"({"used_count": 1})", &User::coinCount, 1040, &DeltaCurrencyData::deltaCoin, 40},
        {"video_energy_reward_claimed", R"({"amount": 9})", &User::energyCount, 25, &DeltaCurrencyData::deltaEnergy, 5},
        {"chest_claimed", R"({"reward": {"content_type": "gem", "amount": 5}, "daily_chest": {"claims": 2}})", &User::gemCount, 105, &DeltaCurrencyData::deltaGem, 5},
        {"swipe_more", R"({"gem": 60})", &User::gemCount, 60, &DeltaCurrencyData::deltaGem, -45},
        {"swipe_action", R"({"funds": {"gem": 55}})", &User::gemCount, 55, {}, 0},
        {"share_reward_claimed", R"({"amount": 10})", &User::coinCount, 1050, &DeltaCurrencyData::deltaCoin, 10},
        {"rate_rewarded", R"({"amount": 50})", &User::coinCount, 1100, &DeltaCurrencyData::deltaCoin, 50},
        {"trophy_road_claimed", R"({"trophy_road_id": 3, "road_item": {"content_type": "ticket", "amount": 2}})", &User::ticketCount, 2, &DeltaCurrencyData::deltaTicket, 2},
        {"claim_multiplier_rewarded", R"({"amount": 30})", &User::coinCount, 1130, {}, 0},
        {"level_up", R"({"new_level": {"level": 4}, "reward": {"content_type": "coin", "amount": 70}})", &User::coinCount, 1200, {}, 0},
        {"wheel_reward_claimed", R"({"index": 2, "reward": {"content_type": "gem", "amount": 5}})", &User::gemCount, 60, {}, 0},
        {"qod_claim_rewarded", R"({"amount": 3, "content_type": "ticket"})", &User::ticketCount, 5, {}, 0},
        {"qod", R"({"ticket": 4, "question": {"id": 1}})", &User::ticketCount, 4, {}, 0}};
    app->GetMyUser().dailyBonusData.can_claim = true;
    for (const auto& c : cases) {
        events.clear();
        Receive(c.name, c.payload);
        EXPECT_EQ(app->GetMyUser().*c.balance, c.after) << c.name;
        EXPECT_GE(CountOf(App::USER_DATA_CHANGED_EVENT), 1) << c.name;
        Run(2.6);
        EXPECT_EQ(CountOf(App::ANIMATE_HEADER_WITH_ANIM_EVENT), c.delta ? 1 : 0) << c.name;
        if (c.delta) {
            EXPECT_EQ(Heard(App::ANIMATE_HEADER_WITH_ANIM_EVENT).value(0).value<DeltaCurrencyData>().*c.delta, c.played) << c.name;
        }
    }
    const User& me = app->GetMyUser();
    EXPECT_EQ(me.daily_chest.claims, 2);
    EXPECT_EQ(me.shareRewardClaimCnt, 1);
    EXPECT_TRUE(me.rate_rewarded);
    EXPECT_EQ(me.trophyRoadId, 3);
    EXPECT_EQ(me.level.level, 4);
    EXPECT_FALSE(me.dailyBonusData.can_claim);
    EXPECT_EQ(me.spin_rewarded_count, 0) << "the free spin is not counted";
    Receive("wheel_reward_claimed", "{}");
    EXPECT_EQ(me.spin_rewarded_count, 1);
}

TEST_F(AppTest, NamesAndLooksAreInTheRecordAtOnce)
{
    app->SetParamsData({R"({"nickname_change_cost": 30, "profile_change_cost": 20})", 2});
    const User& me = app->GetMyUser();
    Receive("nickname_changed", R"({"nickname": "Ece"})");
    EXPECT_EQ(me.nickname, "Ece");
    EXPECT_EQ(me.gemCount, 70);
    app->ChangeSocials({"ece.plays"});
    Receive("socials_changed", "{}");
    EXPECT_EQ(me.customization.socials.instagram, "ece.plays");
    Receive("emote_pack_changed", R"({"customization": {"emote_pack": 3, "cover_image": 2, "reactions": [1, 2, 3]}})");
    EXPECT_EQ(me.customization.emote_pack, 3);
    Receive("cover_changed", R"({"customization": {"cover_image": 5}})");
    EXPECT_EQ(me.customization.cover_image, 5);
    EXPECT_EQ(me.customization.emote_pack, 3);
    Receive("reaction_changed", R"({"customization": {"reactions": [1, 7, 3]}})");
    EXPECT_EQ(me.customization.reactions, QList<int>({1, 7, 3}));
    Receive("trophy_road_claimed", R"({"trophy_road_id": 4, "road_item": {"content_type": "item", "item_type": "profile_upload"}})");
    EXPECT_EQ(Heard(App::ANIMATE_PROFILE_WITH_ANIM_EVENT).value(0).value<TrophyRoadItemData>().item_type, ItemType::PROFILE_UPLOAD);
    EXPECT_EQ(me.customization.profile_upload_state, ProfileUploadState::AVAILABLE);

    // An upload is free in the state AVAILABLE, and costs gems in the state REJECTED.
    const struct { ProfileUploadState before, reply, after; int gems; } uploads[] = {
        {ProfileUploadState::AVAILABLE, ProfileUploadState::PENDING, ProfileUploadState::PENDING, 70},
        {ProfileUploadState::REJECTED, ProfileUploadState::APPROVED, ProfileUploadState::AVAILABLE, 50}};
    for (const auto& c : uploads) {
        app->GetMyUser().customization.profile_upload_state = c.before;
        const auto reply = std::make_shared<UplooadProfileResponse>();
        reply->profile_upload_state = c.reply;
        reply->profile_url = "me.jpg";
        static_cast<ApiListener*>(app)->OnApiResponseReceive(ApiMethod::UPLOAD_PROFILE_PICTURE, reply, true);
        EXPECT_EQ(me.customization.profile_upload_state, c.after);
        EXPECT_EQ(me.gemCount, c.gems);
    }
    EXPECT_EQ(me.customization.profile_url, "me.jpg");
    EXPECT_EQ(me.customization.profile_img_type, ProfileImageType::PROFILE_PICTURE);
}

TEST_F(AppTest, ErrorsThatConcernThePlayerAreShown)
{
    const auto refusal = std::make_shared<BaseWebSocketData>();
    refusal->raw = R"({"daily_chest": {"claims": 2, "total_score": 90}})";
    static_cast<WebSocketListener*>(app)->OnWebSocketErrorDataReceived(refusal, WebSocketDataType::CLAIM_DAILY_CHEST_RESPONSE, "not_claimable");
    EXPECT_EQ(app->GetMyUser().daily_chest.claims, 2) << "the refusal tells the real state of the chest";

    ReceiveError("purchase", "insufficient_gem");
    Run(1);
    const View alert = BaseLayout::GetSafeArea().Find("AlertPopup");
    EXPECT_TRUE(alert.Find("currencyGem").IsActive());
    Click(alert.Find("btnPositive"));
    Run(1);
    ReceiveError("purchase", "not_for_sale");
    Run(1);
    EXPECT_FALSE(BaseLayout::GetSafeArea().Find("AlertPopup/currencyGem").IsActive());
    Click(BaseLayout::GetSafeArea().Find("AlertPopup").Find("btnPositive"));
    Run(1);
    EXPECT_TRUE(BaseLayout::GetSafeArea().Find("AlertPopup").IsNull());
    ReceiveError("vs_extra_life", "not_now");
    EXPECT_FALSE(app->GetMyUser().freeUsageData.extra_life_used) << "this refusal doesn't mean that the free extra life is used";
    ReceiveError("vs_extra_life", "insufficient_gem");
    EXPECT_TRUE(app->GetMyUser().freeUsageData.extra_life_used);
    EXPECT_TRUE(RunUntil([this] { return server->asked["my_profile"] == 3; })) << "the balance in memory was wrong, so the profile is read again";
}

TEST_F(AppTest, SettingsAndMarksSurviveTheRun)
{
    app->SetMusicSound(SwitchButtonStatus::OPEN);
    app->SetChat(SwitchButtonStatus::CLOSE);
    app->SetCategoryType(7);
    App::Destroy(false);
    app = App::Instance();
    EXPECT_TRUE(app->IsMusicSoundOn());
    EXPECT_FALSE(app->IsChatOn());
    EXPECT_EQ(app->GetLastSelectedCategoryType(), 1) << "category 7 is not in the catalogue";
}
