/*
 * Puts made-up friends, chats and replies into the app and checks the list of friends, the search
 * and the popups around them. The server is silent, so the replies come from Receive and
 * ReceiveError, while server->asked still counts the requests that reach it. A list made by
 * MakeList is filled only by RefreshList, after SetFriends. Find searches the whole scene layer,
 * so it finds popups as well as lists.
 */
#include "core/Strings.h"
#include "engine/Stage.h"
#include "fixture/SignedInGame.h"
#include "social/friends/AddFacebookFriendsPopup.h"
#include "social/friends/AddFriendPopup.h"
#include "social/friends/FriendListLayout.h"
#include "social/friends/FriendRequestListPopup.h"
#include "social/friends/FriendsPanel.h"

class Friends : public SignedInGame
{
protected:
    void SetUp() override
    {
        SignedInGame::SetUp();
        // A failed assertion in SetUp keeps the body of the test from running, so no layout is
        // made without its bundle.
        ASSERT_TRUE(LoadBundles());
        server->levers.silent = true;
    }
    // The uid is the name in lower case, so two friends made with the same name are the same
    // person to the app, and a chat with "can" belongs to "Can". The avatars go round from 1 to 8
    // for the whole run: the ninth friend gets 1 again, whichever test makes it.
    static Friend Make(const QString& name, UserStatusType status = UserStatusType::OFFLINE)
    {
        static int sAvatar = 0;
        Friend other;
        other.uid = name.toLower();
        other.nickname = name;
        other.status = status;
        other.coin = 1234;
        other.customization.avatar_id = 1 + sAvatar++ % 8;
        other.customization.cover_image = 2;
        return other;
    }
    void SetFriends(const QList<Friend>& friends, const QList<FriendRequest>& requests = {}) { app->SetFriendsData({friends, requests, 1}); }
    static View Find(const char* name) { return View(Stage::SceneLayer()).Find(name); }
    static QStringList Names(const View& list)
    {
        QStringList names;
        for (const View& row : list.Find("rtContent").Children()) {
            const View name = row.Find("txtNickname");
            // The title and the button for more have no nickname, so their text is read from the
            // row itself.
            names.append(name ? Label(name).Text() : Label(row).Item()->property("text").toString());
        }
        return names;
    }
    FriendListLayout* MakeList()
    {
        auto* list = BaseLayout::FromTemplate<FriendListLayout>("Prefabs/Items/FriendListLayout", BaseLayout::GetSafeArea());
        list->setSize({BaseLayout::GetSafeArea().GetWidth(), 1600});
        Run(0.1);
        return list;
    }
};

TEST_F(Friends, WhoTalkedLastStandsFirstAndTheListIsFoldedAfterFive)
{
    // Ada comes twice but is shown once, which leaves six friends. Can and Deniz move to the front
    // because of their chats, the others keep their order, and Fatma, the sixth, is hidden behind
    // the button for more.
    SetFriends({Make("Ada"), Make("Bora"), Make("Can"), Make("Deniz"), Make("Ece"), Make("Fatma"), Make("Ada")});
    // The older chat is handed over first, so the expected order can only come from the
    // timestamps.
    ChatSession old, latest;
    old.pid = "deniz", old.last_msg_timestamp = 10;
    latest.pid = "can", latest.last_msg_timestamp = 20;
    app->SetChatSessions({old, latest});
    FriendListLayout* list = MakeList();
    list->RefreshList();
    const QString title = LocalizationManager::GetString(Strings::SOCIAL_PAGE_FRIENDS_LIST_SECTION_TITLE), more = LocalizationManager::GetString("SHOW_MORE");
    EXPECT_EQ(Names(View(list)), QStringList({title, "Can", "Deniz", "Ada", "Bora", "Ece", more}));
    Run(0.1);
    Click(View(list).Find("rtContent").Children().last());
    EXPECT_EQ(Names(View(list)), QStringList({title, "Can", "Deniz", "Ada", "Bora", "Ece", "Fatma"}));
    // A change of the friends makes the list anew and folds it again.
    app->SendEvent(App::FRIENDS_DATA_CHANGED_EVENT, Friend());
    Run(0.2);
    EXPECT_EQ(Names(View(list)).last(), more);
}

TEST_F(Friends, AnInvitationIsMarkedUntilItIsRefused)
{
    SetFriends({Make("Ada", UserStatusType::ONLINE)});
    FriendListLayout* list = MakeList();
    list->RefreshList();
    Run(0.1);
    Click(View(list).Find("btnDuel"));
    EXPECT_TRUE(View(list).Find("golDuelSent").IsActive());
    list->RefreshList();
    EXPECT_TRUE(View(list).Find("golDuelSent").IsActive()) << "the mark stays when the list is made anew";
    ReceiveError("vs_matchup_request", "country_not_same");
    Run(0.2);
    EXPECT_TRUE(View(list).Find("btnDuel").IsActive());
}

TEST_F(Friends, ASearchThatFailsLeavesRoomForTheNext)
{
    AddFriendPopup::Open();
    Run(0.6);
    const InputField field(Find("ifNickname"));
    const auto search = [&](const char* text) {
        field.SetText(text);
        Click(Find("btnSearch"));
        Run(0.1);
    };
    search("a");                        // too short
    search("ab");
    search("ab");                       // ignored, as the first search is not answered yet
    ReceiveError("search_players", "unknown");
    search("ab");
    // Two requests in all: "a" is not sent, the first "ab" is, its repetition is not, and the one
    // after the failure is.
    ASSERT_TRUE(RunUntil([this] { return server->asked["search_players"] == 2; }));
    Receive("search_players", R"({"data": []})");
    EXPECT_TRUE(Find("mNoResultAlert").IsActive());
    search("#ab");
    Receive("search_players", R"({"data": [{"uid": "ada", "nickname": "Ada"}]})");
    EXPECT_TRUE(Find("mSearchResultItemLayout").IsActive());
    Click(Find("btnAdd"));
    EXPECT_FALSE(Find("btnAdd").IsActive());
    field.SetText("ab<");
    EXPECT_EQ(field.Text(), "#ab") << "a character that no id contains is refused";
}

TEST_F(Friends, ASignInThatHasJustBeenLinkedOffersItsFriends)
{
    AddFriendPopup::Open();
    Run(0.6);
    Receive("account_linked", R"({"data": {"platform": "fb", "pid": "1001", "ptoken": "token"}})");
    EXPECT_EQ(Label(Find("txtLoginFacebookButton")).Text(), LocalizationManager::GetString(Strings::FACEBOOK_FRIENDS));
}

TEST_F(Friends, WhoPlaysTheGameIsShownUntilTheListOfFriendsChanges)
{
    BaseLayout::CreatePopup<AddFacebookFriendsPopup>(true)->SetData({Make("Ada")});
    Run(0.6);
    Receive("invite_lobby", R"({"status": "error"})");
    Receive("send_friend_requests", R"({"status": "ok"})");
    // The accepted requests make the popup ask for the friends again. It has to stay open until
    // that list arrives, so it gets time to close too early before the reply is fed in.
    ASSERT_TRUE(RunUntil([this] { return server->asked["get_friends"] > 0; }));
    Run(0.6);
    ASSERT_TRUE(Find("AddFacebookFriendsPopup"));
    Receive("friends_data", R"({"friends": [], "requests": [], "v": 2})");
    EXPECT_TRUE(RunUntil([] { return Find("AddFacebookFriendsPopup").IsNull(); }));
}

TEST_F(Friends, Looks)
{
    QList<FriendRequest> requests;
    for (const char* name : {"Hannah Price", "Theo Marsh"})
        requests.append({name, "me", {}, 0, Make(name), true});
    SetFriends({Make("Işıl Ağaoğlu", UserStatusType::ONLINE), Make("Mert Kaya", UserStatusType::INGAME), Make("Oğuzhan Büyükçelebioğlu", UserStatusType::ONLINE), Make("Şule Demir")}, requests);
    PictureInBothLanguages("friends_panel", [] { FriendsPanel::Open(); Run(0.6); });
    PictureInBothLanguages("friend_requests", [] { BaseLayout::CreatePopup<FriendRequestListPopup>(true); Run(0.6); });
    PictureInBothLanguages("add_friend", [] { AddFriendPopup::Open(); Run(0.6); });
    PictureInBothLanguages("facebook_friends", [this] { BaseLayout::CreatePopup<AddFacebookFriendsPopup>(true)->SetData(app->GetFriendsData().friends); Run(0.6); });
    PictureInBothLanguages("friends_list", [this] { MakeList()->RefreshList(); Run(0.1); });
    // Comes last, because the popup of the Facebook friends above takes its rows from the friends
    // set before.
    SetFriends({});
    PictureInBothLanguages("friends_panel_empty", [] { FriendsPanel::Open(); Run(0.6); });
}
