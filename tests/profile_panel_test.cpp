/*
 * Checks which buttons and labels the profile panel shows for friends, strangers, opponents and
 * the player's own profile. The helpers put friends, scores and matches into the app, and a panel
 * opened afterwards shows them; a panel that is already open changes when an answer or an event
 * reaches it. The server stays silent, so what arrives is what a test hands over with Receive or
 * ReceiveError. Visible parts are compared as a string of names, and the last test takes pictures
 * of the main states.
 */
#include "engine/Stage.h"
#include "fixture/SignedInGame.h"
#include "profile/ProfilePanelNew.h"

class ProfilePanel : public SignedInGame
{
protected:
    void SetUp() override
    {
        SignedInGame::SetUp();
        // A failed assertion in SetUp makes the test framework skip the test's body, so no test
        // runs without its bundles.
        ASSERT_TRUE(LoadBundles());
        server->levers.silent = true;
    }
    // The values are fixed so that the pictures come out the same at each run.
    static User Make(const char* uid, const char* name)
    {
        User user;
        user.uid = uid;
        user.nickname = name;
        user.share_id = "#OGZ41K";
        user.trophyCount = 3164;
        user.bestTrophyCount = 3402;
        user.totalWonCount = 218;
        user.bestWinStreak = 14;
        user.level.level = 23;
        user.leagueValue = LeagueType(4);
        user.customization.avatar_id = 6;
        user.customization.cover_image = 3;
        user.favorite_categories = {{7, 1, 90}, {9, 8, 60}, {10, 1, 9}};
        return user;
    }
    void SetScore(int mine, int his)
    {
        // The score belongs to a session with ada; the head-to-head pair has the player's own wins
        // first.
        VersusSessionData session;
        session.id = 1;
        session.opponent = ada.ToPlayer();
        session.h2h = {mine, his};
        app->SetVersusSessionData({session});
    }
    void SetFriends(const QList<FriendRequest>& requests, bool isFriend = false, UserStatusType status = UserStatusType::ONLINE)
    {
        Friend other = ada.ToFriend();
        other.status = status;
        // This replaces the friends and the requests together. Without isFriend the list is empty
        // and the status has no effect.
        app->SetFriendsData({isFriend ? QList{other} : QList<Friend>(), requests, 1});
    }
    void StartMatch()
    {
        VersusListItemData row;
        row.type = VersusListItemType::ACTIVE_MATCH;
        row.match_id = 5;
        row.opponent = ada.ToFriend();
        // Only the data changes here. A test whose panel is already open sends the list's event
        // itself.
        app->AddToVersusListData(row);
    }
    static View Open(const User& user)
    {
        const View panel(ProfilePanelNew::Open(user));
        Run(0.7);
        return panel;
    }
    // Returns only the names whose views are shown.
    static QString Shown(const View& panel, const QStringList& names)
    {
        QStringList shown;
        for (const QString& name : names) {
            // The result follows the order of the given names, not the layout, so expected strings
            // have to keep that order.
            if (panel.Find(name).IsActive())
                shown.append(name);
        }
        return shown.join(' ');
    }

    const User ada = Make("ada", "Oğuzhan Büyükçelebioğlu");
};

TEST_F(ProfilePanel, OffersFriendshipToWhomOneHasDuelled)
{
    // The first uid is the sender and the second the receiver: one request goes out to ada, the
    // other comes from her.
    const FriendRequest mine{"me", "ada", {}, 0, {}, false}, his{"ada", "me", {}, 0, {}, false};
    // One won duel is enough for the add button, and without a duel, a request or a friendship
    // nothing is shown. A request outweighs the score: with one win and a request already sent,
    // only the label appears.
    const struct { bool isFriend; int won; QList<FriendRequest> requests; const char* shown; } cases[] = {
        {true, 0, {}, "btnSendMessage btnRemoveFriend"}, {false, 0, {}, ""}, {false, 1, {}, "btnAddFriend"},
        {false, 1, {mine}, "lblFriendReqSent"}, {false, 0, {mine}, "lblFriendReqSent"}, {false, 0, {his}, "btnAcceptFriendRequest"}};
    for (const auto& [isFriend, won, requests, shown] : cases) {
        SetScore(won, 0);
        SetFriends(requests, isFriend);
        EXPECT_EQ(Shown(Open(ada), {"btnSendMessage", "btnRemoveFriend", "btnAddFriend", "lblFriendReqSent", "btnAcceptFriendRequest"}), shown);
    }
}

TEST_F(ProfilePanel, ARequestIsSentWhenTheServerSaysSo)
{
    // Without a duel the add button would not be there to click.
    SetScore(1, 0);
    const View panel = Open(ada);
    const QStringList friendship{"btnAddFriend", "lblFriendReqSent"}, duel{"btnVsRequest", "btnRematch", "goRematchSent", "btnGoToActiveMatch"};
    const Button add(panel.Find("btnAddFriend")), rematch(panel.Find("btnRematch"));
    for (const Button& button : {add, rematch}) {
        Click(button);
        EXPECT_FALSE(button.IsInteractable());
    }
    // The clicks disable the buttons but don't swap them yet; that waits for the server's answer.
    EXPECT_EQ(Shown(panel, friendship + duel), "btnAddFriend btnRematch");
    ReceiveError("send_friend_request", "blocked");
    ReceiveError("vs_matchup_request", "unknown");
    EXPECT_TRUE(add.IsInteractable() && rematch.IsInteractable()) << "both buttons work again after a refusal";
    Run(0.5);
    Click(BaseLayout::GetSafeArea().Find("AlertPopup").Find("btnPositive"));        // closes the alert that explains the refusal
    Run(0.5);

    Click(add);
    Receive("friend_request_sent", R"({"uid": "me", "fid": "ada", "status": "sent"})");
    EXPECT_EQ(Shown(panel, friendship), "lblFriendReqSent");
    Click(rematch);
    Receive("request_added", R"({"type": "invite", "status": "none"})");
    EXPECT_EQ(Shown(panel, duel), "goRematchSent");
    // A running match outweighs the rematch that was sent, but the open panel learns of it only
    // through the event.
    StartMatch();
    app->SendEvent(App::VERSUS_LIST_DATA_CHANGED_EVENT);
    EXPECT_EQ(Shown(panel, duel), "btnGoToActiveMatch");
}

TEST_F(ProfilePanel, WhatIsNewIsMarkedUntilItsPageWasOpen)
{
    app->SetDots(PreferenceKey::DOT_ACTIVE_COVERS, {3});
    const View panel = Open(app->GetMyUser());
    // The dot is looked up anew at each call. Child 2 of the tabs belongs to the covers.
    const auto isMarked = [&panel] { return panel.Find("tabs").Children()[2].Find("dot").IsActive(); };
    EXPECT_TRUE(isMarked());
    Click(panel.Find("coverImageButton"));
    EXPECT_FALSE(isMarked());
    EXPECT_FALSE(app->IsDotActiveProfile());
    // Opening the page must announce the change exactly once.
    EXPECT_EQ(CountOf(App::REFRESH_DOTS), 1);
}

TEST_F(ProfilePanel, AReactionCanBeChosenAtLeisure)
{
    const View panel = Open(app->GetMyUser());
    const View page = panel.Find("pageReactions");
    Click(panel.Find("tabs").Children()[4]);
    Run(0.6);
    // Several buttons may share this name, so the first visible one is taken.
    for (QQuickItem* button : page.Item()->findChildren<QQuickItem*>("btnChange")) {
        if (button->isVisible()) {
            Click(View(button));
            break;
        }
    }
    // Three seconds without a choice must not end the change by themselves.
    Run(3);
    EXPECT_FALSE(page.Find("activeReactionsObj").IsActive());
    Click(panel.Find("tabs").Children()[4]);
    EXPECT_TRUE(page.Find("activeReactionsObj").IsActive()) << "a tap on the open tab cancels the change";
}

TEST_F(ProfilePanel, AnotherProfileTakesThePlaceOfTheFirst)
{
    Open(ada);
    Open(Make("bora", "Bora"));
    // After two calls of Open a single child is left, so the second panel replaced the first and
    // did not cover it.
    EXPECT_EQ(View(Stage::SceneLayer()).Find("SafeArea").Children().size(), 1);
    PressBackKey();
    Run(0.6);
    EXPECT_TRUE(View(Stage::SceneLayer()).Find("ProfilePanelNew").IsNull());
}

TEST_F(ProfilePanel, Looks)
{
    SetScore(7, 5);
    SetFriends({}, true);
    PictureInBothLanguages("profile_friend", [this] { Open(ada); });
    // The same friend is now in a game. The match added next stays in the list for the later
    // pictures.
    SetFriends({}, true, UserStatusType::INGAME);
    StartMatch();
    PictureInBothLanguages("profile_duel", [this] { Open(ada); });
    // Ada is no longer a friend, and the player's own request to bora is pending.
    SetFriends({{"me", "bora", {}, 0, {}, false}});
    PictureInBothLanguages("profile_stranger", [this] {
        User other = Make("bora", "Bora");
        other.customization.socials.instagram = "bora";
        Open(other);
    });
    // This is the app's own user, so the changes below reach the panel. Only some fields are taken
    // from the sample, and the uid stays that of the signed-in player.
    User& me = app->GetMyUser();
    const User look = Make("me", "Ceren Yıldızlı.");
    me.nickname = look.nickname;
    me.favorite_categories = look.favorite_categories;
    me.leagueValue = look.leagueValue;
    me.coinCount = 12400;
    me.customization.socials.instagram = "ceren";
    app->SetDots(PreferenceKey::DOT_ACTIVE_COVERS, {3});
    PictureInBothLanguages("profile_mine", [&me] { Open(me); });
    const char* tabs[] = {"avatars", "covers", "emotes", "reactions"};
    for (int i = 0; i < 4; ++i) {
        PictureInBothLanguages(QString("profile_mine_") + tabs[i], [&me, i] {
            // The named tabs start at child 1, so i = 0, "avatars", opens child 1 and i = 3,
            // "reactions", opens child 4.
            Click(Open(me).Find("tabs").Children()[i + 1]);
            Run(0.6);
        });
    }
}
