/*
 * Checks the settings and the panels and popups around them: switches, country, support mail,
 * linked accounts, logging out and deleting an account. A test opens a panel, presses its buttons
 * as a player would, answers the alert that follows and then compares the client's state with the
 * server's account. Where the game has to restart, ExpectNewStart looks for the traces that SetUp
 * has laid. Alerts and panels take time to open and close, so the waits between the steps belong
 * to the order.
 */
#include "core/LocalizationManager.h"
#include "core/Strings.h"
#include "engine/Stage.h"
#include "fixture/SignedInGame.h"
#include "mainscene/BoostersInfoPanel.h"
#include "mainscene/ChangeCountryPopup.h"
#include "mainscene/ContactUsPopup.h"
#include "mainscene/OptionsPopup.h"
#include "mainscene/SettingsPanel.h"
#include <QQuickWindow>

class Settings : public SignedInGame
{
protected:
    void SetUp() override
    {
        // The base comes first, because the lines below need the App and the signed-in player that
        // it provides.
        SignedInGame::SetUp();
        SetParams(R"("social_accounts_default": [{"discord": "d", "facebook": "f", "instagram": "i", "twitter": "t"}])");
        Me().nickname = "ceren yıldız";
        // A friend's chat message and, further down, a booster mark are left here on purpose:
        // ExpectNewStart later checks that neither outlives a restart.
        Receive("session_msgs", R"({"msgs": [{"id": "1"}], "profile": {"uid": "friend"}})");
        BoostersData boosters;
        for (const int id : {3, 1, 2, 4, 5, 6, 11, 8, 7, 9, 10, 12})
            boosters.boosters.append({.id = id, .title = {}, .type = {}, .cost = {}, .modes = {}});
        App::Instance()->SetBoostersData(boosters);
        App::Instance()->SetDots(PreferenceKey::DOT_ACTIVE_BOOSTERS, {1});
    }

    // The fragment goes behind a comma inside the JSON object, so it has to be one or more whole
    // members and can't be empty.
    static void SetParams(const char* more) { App::Instance()->SetParamsData({QString(R"({"is_google_signin_available": true, "support_mail": "help@brainwisp.example", %1})").arg(more), 1}); }
    static User& Me() { return App::Instance()->GetMyUser(); }
    // Pictures in both languages, also on the narrowest and the lowest screen
    static void Look(const char* name, const std::function<void()>& show)
    {
        // The width goes into the name of the picture, so the sizes must differ in width:
        // settings_1080, settings_978 and settings_1115.
        for (const QSize size : {QSize(1080, 1920), QSize(978, 2120), QSize(1115, 1860)}) {
            Stage::Window()->resize(size);
            Run(0.1);
            PictureInBothLanguages(QString("%1_%2").arg(name).arg(size.width()), show);
        }
    }
    // Presses a button of the alert on top, and waits until the alert has closed.
    static void Answer(const char* button)
    {
        const View alert = BaseLayout::GetSafeArea().Find("AlertPopup");
        Run(0.5);
        Click(alert.Find(button));
        Run(0.5);
    }
    // Goes through the whole sign-in: the button in the panel, the chooser that opens, and there
    // the person whose id, 1001, the server stores for the google account.
    static void SignIn(const View& button)
    {
        Click(button.Find("btnLogin"));
        Run(0.6);
        Click(BaseLayout::GetSafeArea().Find("SignInChooser").Find("person1001"));
    }
    static QString AlertText() { return Label(BaseLayout::GetSafeArea().Find("AlertPopup").Find("txtMessage")).Text(); }
    // The game starts anew with this player, and no alert tells of a lost connection.
    static void ExpectNewStart(const char* uid)
    {
        // An ASSERT in a helper leaves the helper, not the test, so a test that calls this goes on
        // even if SPLASH never comes.
        ASSERT_TRUE(RunUntil([] { return ScenesManager::Instance()->GetActiveScene() == Scenes::SPLASH; }));
        EXPECT_EQ(PreferenceHelper::GetUId(), uid);
        EXPECT_FALSE(App::Instance()->GetPrivateChatMessages("friend"));
        EXPECT_TRUE(App::Instance()->GetDots(PreferenceKey::DOT_ACTIVE_BOOSTERS).isEmpty()) << "the marks of new boosters belong to the player before";
        EXPECT_NE(AlertText(), LocalizationManager::GetString(Strings::INTERNET_CONNECTION_FAILED));
    }
};

TEST_F(Settings, Look)
{
    Me().socialLoginsData.append({SocialPlatformType::FACEBOOK, {}, {}});
    Look("settings", [] { Open<SettingsPanel>(); });
    Look("boosters", [] { Open<BoostersInfoPanel>(); });
    Look("country", [] {
        BaseLayout::CreatePopup<ChangeCountryPopup>(true);
        Run(0.5);
    });
    Look("contact", [] {
        BaseLayout::CreatePopup<ContactUsPopup>(true);
        Run(0.5);
    });
}

TEST_F(Settings, TheOptionsMenuClosesWithEveryChoiceAndHandsItOn)
{
    struct Choices : OptionsPopupEvent
    {
        void OnNotificationsButtonClicked() override { made.append("btnNotifications"); }
        void OnAchievementsButtonClicked() override { made.append("btnAchievements"); }
        void OnFriendsButtonClicked() override { made.append("btnFriends"); }
        void OnSettingsButtonClicked() override { made.append("btnSettings"); }
        void OnBoostersInfoButtonClicked() override { made.append("btnBoosters"); }
        void OnShareEarnButtonClicked() override { made.append("btnShareEarn"); }
        QStringList made;
    } choices;
    const QPointF outside = BaseLayout::GetSafeArea().WorldRect().topLeft() + QPointF(50, 50);
    const auto open = [&] {
        ClickAt(outside);       // the tap that opens the menu doesn't close it
        auto* menu = OptionsPopup::Create(BaseLayout::GetSafeArea())->AddListener(&choices)->SetUnreadNotificationCount(3)->SetFriendRequestCount(0);
        menu->Show();
        Run(0.4);
        return View(menu);
    };
    Look("options", open);
    const QStringList names{"btnNotifications", "btnAchievements", "btnFriends", "btnBoosters", "btnSettings", "btnShareEarn"};
    // The menu is gone after a choice, so it is opened anew for each name. The listener outlives
    // the menus and collects the choices in the order of names.
    for (const QString& name : names) {
        const View menu = open();
        EXPECT_TRUE(menu.Find("txtNotificationsCount").IsActive());
        EXPECT_FALSE(menu.Find("txtFriendReqCount").IsActive());
        Click(menu.Find(name));
        Run(0.4);
        EXPECT_TRUE(menu.IsNull()) << qPrintable(name);
    }
    EXPECT_EQ(choices.made, names);

    const View menu = open();
    // A tap outside closes the menu too, but the list stays at its six entries, so no choice is
    // reported.
    ClickAt(outside);
    Run(0.4);
    EXPECT_TRUE(menu.IsNull());
    EXPECT_EQ(choices.made, names);
}

TEST_F(Settings, TheSwitchesChangeThisDeviceAtOnceAndForGood)
{
    // Each row names a switch, the key it is stored under, its state before the first tap and the
    // getter of App that must follow it. Music is the one that starts off.
    const struct { const char* name; PreferenceKey key; bool isOnAtFirst; bool (App::*isOn)() const; } cases[] = {
        {"mMusicSoundSwitchButton", PreferenceKey::IS_MUSIC_SOUND_ON, false, &App::IsMusicSoundOn},
        {"mSFXSoundSwitchButton", PreferenceKey::IS_SFX_SOUND_ON, true, &App::IsSFXSoundOn},
        {"mVibrationSwitchButton", PreferenceKey::IS_VIBRATION_ON, true, &App::IsVibrationOn},
        {"mChatSwicthButton", PreferenceKey::IS_CHAT_ON, true, &App::IsChatOn}};
    const View panel = Open<SettingsPanel>();
    for (const auto& c : cases) {
        const Label status(panel.Find(c.name).Find("txtStatus"));
        EXPECT_EQ(status.Text(), c.isOnAtFirst ? "Açık" : "Kapalı") << c.name;
        Click(panel.Find(c.name).Find("btnSwitch"));
        EXPECT_EQ(status.Text(), c.isOnAtFirst ? "Kapalı" : "Açık") << c.name;
        EXPECT_EQ((App::Instance()->*c.isOn)(), !c.isOnAtFirst) << c.name;
        // The fallback of -1 tells a value that was never stored from a stored 0.
        EXPECT_EQ(PreferenceHelper::GetInt(c.key, -1), c.isOnAtFirst ? 0 : 1) << c.name;
    }
}

TEST_F(Settings, TheHeaderGivesItsRoomToThePage)
{
    const View panel = Open<BoostersInfoPanel>();
    ScrollView page(panel.Find("srBoosters"));
    const View header = panel.Find("btnBack").Parent();
    // The header loses what the page has scrolled, from 390 down to no less than 160: 390 - 100 =
    // 290, 390 - 230 = 160, and 900 still gives 160. The last pair scrolls back to 0 to see it
    // grow again.
    for (const auto& [scrolled, height] : {std::pair{0, 390}, {100, 290}, {230, 160}, {900, 160}, {0, 390}}) {
        page.SetOffset({0, double(scrolled)});
        EXPECT_EQ(header.GetHeight(), height) << scrolled;
    }
}

TEST_F(Settings, CommunityPagesAreThoseOfTheLanguageOrTheCommonOnes)
{
    const char* const pages = R"("social_accounts_tr": %1, "social_accounts_us": [{"facebook": "us"}], "social_accounts_default": [{"discord": "all", "twitter": "all"}])";
    // An empty Turkish list falls back to the common pages, discord and twitter. A list with one
    // page replaces the common ones instead of adding to them, so US shows facebook alone.
    const struct { const char* turkish; const char* country; QStringList shown; } cases[] = {
        {R"([{"instagram": "tr"}])", "TR", {"btnInstagram"}}, {"[]", "TR", {"btnDiscord", "btnTwitter"}}, {"[]", "US", {"btnFacebook"}}};
    for (const auto& c : cases) {
        SetParams(qPrintable(QString(pages).arg(c.turkish)));
        SetLanguage(c.country);
        View panel = Open<SettingsPanel>();
        QStringList shown;
        for (const char* name : {"btnDiscord", "btnFacebook", "btnInstagram", "btnTwitter"}) {
            if (panel.Find(name).IsActive())
                shown.append(name);
        }
        EXPECT_EQ(shown, c.shown);
        panel.Destroy();
    }
}

TEST_F(Settings, AMailToSupportCarriesWhatSupportNeeds)
{
    // The message holds characters that would break a mail address. The leading space is dropped,
    // & becomes %26 so that it doesn't start a new field, ı becomes its two UTF-8 bytes %C4%B1,
    // and the line break becomes %0A.
    const QString mail = ContactUsPopup::GetMailAddress(" Para & altın\nkayboldu?");
    EXPECT_TRUE(mail.startsWith("mailto:help@brainwisp.example?subject=Destek&body=Para%20%26%20alt%C4%B1n%0Akayboldu%3F%0A%0A___________________________________%0A%0AIMPORTANT%21%0A")) << qPrintable(mail);
    EXPECT_TRUE(mail.contains("User%20Id%3A%09%09%09me%0A")) << qPrintable(mail);
    EXPECT_TRUE(ContactUsPopup::GetMailAddress("").contains("body=___")) << "an empty message adds no empty lines";
}

TEST_F(Settings, ASignInIsLinkedAndUnlinked)
{
    const View panel = Open<SettingsPanel>();
    const View google = panel.Find("btnLoginWithGoogle");
    const Label status(google.Find("txtConnectionStatus"));
    SignIn(google);
    ASSERT_TRUE(Arrives("account_linked"));
    EXPECT_EQ(status.Text(), "Ceren Yıldız");
    EXPECT_EQ(Me().socialLoginsData.size(), 1);
    Answer("btnPositive");

    Click(google.Find("btnLogin"));
    EXPECT_EQ(AlertText(), LocalizationManager::GetString(Strings::SETTINGS_PANEL_SOCIAL_UNLINK_ALERT)) << "a linked account is unlinked, without another sign-in";
    Answer("btnPositive");
    ASSERT_TRUE(Arrives("account_unlinked"));
    EXPECT_EQ(status.Text(), "Bağlı değil");
    EXPECT_TRUE(Me().socialLoginsData.isEmpty());
    EXPECT_FALSE(server->accounts->FindBySocial("google", "1001"));
}

TEST_F(Settings, ASignInOfAnotherAccountLeadsToThatAccountIfThePlayerWants)
{
    // The google id 1001 already belongs to another account before the player signs in with it, so
    // it isn't simply linked and the choice between two accounts appears.
    server->accounts->Create("other", "Oğuz", "TR", 2).profile["social_logins"].push_back({{"platform", "google"}, {"pid", "1001"}, {"ptoken", "old"}});
    SignIn(Open<SettingsPanel>().Find("btnLoginWithGoogle"));
    ASSERT_TRUE(RunUntil([] { return !BaseLayout::GetSafeArea().Find("AccountSelectionPopup").IsNull(); }));
    Run(0.5);
    Click(BaseLayout::GetSafeArea().Find("AccountSelectionPopup").Find("mAccount2").Find("btnConnect"));
    ExpectNewStart("other");
    ASSERT_TRUE(RunUntil([] { return ScenesManager::Instance()->GetActiveScene() == Scenes::MAIN; }));
    EXPECT_EQ(Me().nickname, "Oğuz");
}

TEST_F(Settings, ALogOutLeavesNothingForTheNextPlayer)
{
    Click(Open<SettingsPanel>().Find("btnLogout"));
    ExpectNewStart("");
    EXPECT_TRUE(server->accounts->Find("me"));
}

TEST_F(Settings, AnAccountIsDeletedOnlyByTheButtonThatDoesNotStandOut)
{
    const View panel = Open<SettingsPanel>();
    Click(panel.Find("btnDeleteAccount"));
    // Here btnPositive keeps the account and btnNegative deletes it, the reverse of what the names
    // suggest.
    Answer("btnPositive");
    Click(panel.Find("btnDeleteAccount"));
    EXPECT_TRUE(server->accounts->Find("me"));
    Answer("btnNegative");
    ExpectNewStart("");
    EXPECT_FALSE(server->accounts->Find("me"));
    EXPECT_EQ(PreferenceHelper::GetString(PreferenceKey::SELECTED_LANGUAGE), "");
}

TEST_F(Settings, AnotherCountryStartsTheGameInItsLanguageWithTheSamePlayer)
{
    const QString token = PreferenceHelper::GetAuthToken();
    const View panel = Open<SettingsPanel>();
    const auto choose = [&](const char* country) {
        Click(panel.Find("btnChangeCountry"));
        Run(0.5);
        Click(BaseLayout::GetSafeArea().Find("ChangeCountryPopup").Find(country));
        Run(0.5);
    };
    // The player is in Turkey already, so this choice ends in a notice and no restart.
    choose("btnTurkey");
    EXPECT_EQ(AlertText(), LocalizationManager::GetString(Strings::SETTINGS_PANEL_COUNTY_ALREADY_SELECTED));
    Answer("btnPositive");
    choose("btnUnitedStates");
    Answer("btnPositive");
    ExpectNewStart("me");
    // The player is the same, yet the token is a new one, which the client has to store in place
    // of the old.
    EXPECT_NE(PreferenceHelper::GetAuthToken(), token);
    ASSERT_TRUE(RunUntil([] { return ScenesManager::Instance()->GetActiveScene() == Scenes::MAIN; }));
    EXPECT_EQ(LocalizationManager::GetLanguageCode(), "US");
    EXPECT_EQ(Me().uid, "me");
    EXPECT_TRUE(Me().country_changed);
}

TEST_F(Settings, ASecondChangeOfCountryIsRefused)
{
    server->accounts->Find("me")->profile["country_changed"] = true;
    Open<SettingsPanel>();
    // The request is sent without the panel, so that the refusal comes from the server, whose
    // account has just been marked.
    ChangeCountryRequest request;
    request.country = "US";
    BaseUtilityController::SendWebSocketData(request);
    ASSERT_TRUE(RunUntil([] { return !BaseLayout::GetSafeArea().Find("AlertPopup").IsNull(); }));
    EXPECT_EQ(AlertText(), LocalizationManager::GetString(Strings::SETTINGS_PANEL_COUNTRY_CHANGED_ALREADY));
}

TEST_F(Settings, APanelThatSlidesAwayAnswersNoMore)
{
    SettingsPanel* settings = nullptr;
    const View panel = Open<SettingsPanel>([&](auto* screen) { settings = screen; });
    const Button held(panel.Find("btnChangeCountry"));
    Press(held.WorldPosition());
    // The panel goes while the button is held and the release comes after it, so the press has no
    // normal end. Without a reset the button would still be pressed when the panel returns.
    settings->Hide(false);
    Run(0.1);
    Release(held.WorldPosition());
    settings->Show();
    Run(0.6);
    EXPECT_FALSE(held.Item()->property("pressed").toBool()) << "a panel that has closed and opened again has no pressed button";
    EXPECT_TRUE(BaseLayout::GetSafeArea().Find("ChangeCountryPopup").IsNull());
    Click(panel.Find("btnBack"));
    // The panel is on its way out after btnBack but may not be gone yet; a tap in that time must
    // open nothing.
    Click(panel.Find("btnChangeCountry"));
    EXPECT_TRUE(BaseLayout::GetSafeArea().Find("ChangeCountryPopup").IsNull());
    EXPECT_TRUE(RunUntil([&] { return panel.IsNull(); }));
}

TEST_F(Settings, WhatTheServerSaysOrDoesNotSayOfTheAccountIsNoSecret)
{
    const auto deleteAccount = [this](Levers::Fault::Kind kind) {
        // Assigning the list drops a fault left from the call before and makes the next
        // delete_account fail in the given way.
        server->levers.faults = {{.name = "delete_account", .kind = kind}};
        Click(BaseLayout::GetSafeArea().Find("btnDeleteAccount"));
        Answer("btnNegative");
    };
    Open<SettingsPanel>();
    deleteAccount(Levers::Fault::Refuse);
    ASSERT_TRUE(RunUntil([] { return AlertText() == LocalizationManager::GetString(Strings::API_ERROR_MESSAGE_UNKNOWN); }));
    EXPECT_TRUE(BaseLayout::GetSafeArea().Find("IndicatorLayout").IsNull());
    Answer("btnPositive");

    // With no answer the client can't know whether the account still exists. It keeps the
    // indicator, the back key doesn't close the panel, and at the end it treats the account as
    // gone and goes to LOGIN.
    deleteAccount(Levers::Fault::Drop);
    PressBackKey();
    Run(5);
    EXPECT_FALSE(BaseLayout::GetSafeArea().Find("IndicatorLayout").IsNull());
    EXPECT_FALSE(BaseLayout::GetSafeArea().Find("btnDeleteAccount").IsNull()) << "the panel stays while it waits for the answer";
    ASSERT_TRUE(RunUntil([] { return ScenesManager::Instance()->GetActiveScene() == Scenes::LOGIN; }, 60)) << "the account is gone";
    EXPECT_FALSE(App::Instance()->GetPrivateChatMessages("friend"));
}
