/*
 * Follows a player into the game: the choice between two accounts in a popup, and the login scene
 * from the splash screen to the main scene, as a guest or with a sign-in provider. AccountChoice
 * tests the popup alone, while LoginScene runs against its own LocalServer. Launch restarts the
 * game up to the login scene, and what a test stores before it, such as preferences or the
 * language, takes part in that start. Faults are set in server.levers, and the results are read
 * from the views, the server's accounts and the request counts, which Launch resets.
 */
#include "Accounts.h"
#include "app/Application.h"
#include "app/SocialLoginManagers.h"
#include "content/AssetBundleManager.h"
#include "core/Strings.h"
#include "engine/Device.h"
#include "engine/Stage.h"
#include "fixture/SignedInGame.h"
#include "platform/SignInService.h"
#include "protocol/WebSocketManager.h"
#include "startup/AccountSelectionPopup.h"

// ---- Two accounts for one sign-in

class AccountChoice : public SignedInGame, public IAccountItemEvent
{
protected:
    // The fixture is the popup's listener and keeps the last choice, so a test can compare it
    // right after a click.
    void OnAccountConnectClicked(const QString& uid, SocialPlatformType platformType) override { chosen = {uid, platformType}; }

    // The second account has a long name in capitals and five-digit coins, which put the card's
    // layout and its number format to the test.
    AccountSelectionPopup* Open()
    {
        User me;
        me.uid = "me";
        me.nickname = "Işıl Ağaoğlu";
        me.customization.avatar_id = 2;
        me.trophyCount = 40;
        me.coinCount = 250;
        Friend other;
        other.uid = "other";
        other.nickname = "OĞUZHAN BÜYÜKÇELEBİOĞLU";
        other.customization.avatar_id = 21;
        other.trophy = 2480;
        other.coin = 12345;
        AccountSelectionPopup* popup = AccountSelectionPopup::Create(BaseLayout::GetSafeArea());
        popup->SetCancelable(true)->SetData(me, other, SocialPlatformType::GOOGLE, this)->Show();
        Run(1);
        return popup;
    }

    std::pair<QString, SocialPlatformType> chosen;
};

TEST_F(AccountChoice, TellsWhichAccountAndStaysUntilItIsClosed)
{
    // The popup is destroyed when it closes. QPointer then becomes null, where a plain pointer
    // would dangle.
    QPointer<AccountSelectionPopup> popup = Open();
    // Both cards are clicked in the same popup, so the first choice must not close it. The
    // platform is the one that Open passed to SetData.
    for (const auto& [card, uid] : {std::pair("mAccount1", "me"), std::pair("mAccount2", "other")}) {
        Click(View(popup).Find(card).Find("btnConnect"));
        EXPECT_EQ(chosen, std::pair(QString(uid), SocialPlatformType::GOOGLE));
    }
    EXPECT_EQ(Label(View(popup).Find("mAccount2").Find("txtCoinCount")).Text(), "12.3K");
    // The origin lies inside the popup, and the later tap at {0, 900} lies outside. The popup was
    // made cancelable, so that second tap closes it.
    ClickAt({0, 0});
    Run(1);
    ASSERT_TRUE(popup) << "a tap inside the popup doesn't close it";
    ClickAt({0, 900});
    Run(1);
    EXPECT_FALSE(popup);
}

TEST_F(AccountChoice, Pictures)
{
    LoadBundles();
    PictureInBothLanguages("account_choice", [this] { Open(); });
}

// ---- The scene, against a real server

class LoginScene : public GameTest
{
protected:
    // Stored preferences are deleted before the launch, because Launch expects to arrive at the
    // login scene and not to be signed in from an earlier run.
    void SetUp() override
    {
        GameTest::SetUp();
        PreferenceHelper::DeleteAll();
        Device::SetLanguage(QLocale::English);
        Launch();
    }
    // The managers go first, while the server still exists: as a member of the fixture it is
    // destroyed after TearDown. The Facebook sign-in is undone so that the next test starts
    // without it.
    void TearDown() override
    {
        Application::DestroyManagers(false);
        SignInService::Get(SignInService::FACEBOOK)->SignOut();
        GameTest::TearDown();
    }
    // Imitates a restart: the managers are destroyed and the splash scene runs again. The counts
    // are cleared at the end, so tests see just the requests made from the login scene on. A
    // failed assertion here leaves Launch, not the calling test.
    void Launch()
    {
        Application::DestroyManagers(false);
        ScenesManager::Instance()->StartScene(Scenes::SPLASH);
        ASSERT_TRUE(Reach(Scenes::LOGIN));
        Run(0.1);
        server.asked.clear();
    }
    // Returns false when the scene hasn't become active within the limit, so callers have to check
    // the result.
    static bool Reach(Scenes scene) { return RunUntil([scene] { return ScenesManager::Instance()->GetActiveScene() == scene; }, 60); }
    static View Find(const char* name) { return View(Stage::SceneLayer()).Find(name); }
    static InputField Name() { return InputField(Find("ifUsername")); }

    // The name goes in as key presses, and the field isn't emptied first. Text that is already
    // there has to be removed by the caller.
    void Start(const QString& name)
    {
        Name().SetFocus(true);
        Type(name);
        Click(Find("btnStart"));
    }
    // Takes the name of a view in the chooser as the answer: a person to sign in as, or a button
    // that cancels, fails or closes it.
    static void Choose(const char* provider, const char* answer)
    {
        Click(Find(provider));
        Run(1);
        Click(Find("SignInChooser").Find(answer));
        Run(0.5);
    }
    // Looks the account up by the stored uid and dereferences it unchecked, so it may be called
    // after a sign-in has stored a uid and before the account is removed.
    const server::Json& Profile() { return server.accounts->Find(PreferenceHelper::GetUId().toStdString())->profile; }

    LocalServer server;
};

TEST_F(LoginScene, AGuestChoosesANameAndAnAvatar)
{
    Click(Find("btnAvatar1"));
    Click(Find("btnAvatar2"));
    EXPECT_FALSE(Find("imgAvatar1Circle").IsActive());
    EXPECT_TRUE(Find("imgAvatar2Circle").IsActive());
    // Without @ and _ the text is "  Ada. Işıl ğ1234567". The two leading spaces count towards the
    // 15 characters, so it ends after ğ12. The spaces go when the name is registered, which leaves
    // 13 characters.
    Start("  A@d_a. Işıl ğ1234567");
    EXPECT_EQ(Name().Text().toStdString(), "  Ada. Işıl ğ12") << "only characters that a name may have, and 15 at the most";
    ASSERT_TRUE(Reach(Scenes::MAIN));
    EXPECT_EQ(Profile()["nickname"], "Ada. Işıl ğ12");
    // Of the two avatars clicked the last one counts, and btnAvatar2 gives the id 1.
    EXPECT_EQ(Profile()["customization"]["avatar_id"], 1);
    EXPECT_EQ(App::Instance()->GetMyUser().nickname.toStdString(), "Ada. Işıl ğ12");
    EXPECT_TRUE(App::Instance()->GetLeaderboardData());
}

// "ab  " has four characters, but two without the spaces, which is too few; "abc" is enough. The
// alert moves by 60, goes back by itself, and no request is sent.
TEST_F(LoginScene, ATooShortNameIsExplainedAtTheField)
{
    const double rest = Find("mAlertContainer").LocalPosition().y();
    Start("ab  ");
    Run(1);
    EXPECT_EQ(Find("mAlertContainer").LocalPosition().y(), rest + 60);
    Run(4);
    EXPECT_EQ(Find("mAlertContainer").LocalPosition().y(), rest);
    EXPECT_EQ(server.asked["pre_register"], 0);
    // Start adds to what is in the field, so the short name has to be cleared first.
    Name().SetText({});
    Start("abc");
    EXPECT_TRUE(Reach(Scenes::MAIN));
}

TEST_F(LoginScene, WhatGoesWrongIsToldAndTheNextTryGetsThrough)
{
    using Fault = Levers::Fault;
    // A single lost answer or closed connection is repeated without a word, while three faults in
    // a row use up the tries and bring the alert. A refused register is told at once.
    const struct { const char* call; Fault::Kind kind; int times; bool isAlert; } cases[] = {
        {"pre_register", Fault::Refuse, 3, true},
        {"pre_register", Fault::Drop, 3, true},
        {"register", Fault::Garble, 3, true},
        {"register", Fault::Refuse, 1, true},
        {"register", Fault::Drop, 1, false},
        {"my_profile", Fault::Drop, 3, true},
        {"get_friends", Fault::Close, 1, false}};
    for (const auto& c : cases) {
        // Puts in one entry per failure. They are used up by the time the alert shows, so its
        // button alone leads on to the main scene.
        server.levers.faults.assign(c.times, {.name = c.call, .kind = c.kind});
        Name().SetText("Ada");
        Click(Find("btnStart"));
        if (c.isAlert) {
            ASSERT_TRUE(RunUntil([] { return !Find("AlertPopup").IsNull(); }, 90)) << c.call;
            EXPECT_TRUE(Find("IndicatorLayout").IsNull());
            Run(1);
            Click(Find("AlertPopup").Find("btnPositive"));
        }
        ASSERT_TRUE(Reach(Scenes::MAIN)) << c.call;
        EXPECT_EQ(Profile()["nickname"], "Ada");
        // The account has to be removed while the preferences still hold its uid. Without both
        // steps the next case would find the player registered already.
        server.accounts->Remove(PreferenceHelper::GetUId().toStdString());
        PreferenceHelper::DeleteAll();
        Launch();
    }
}

TEST_F(LoginScene, TheMainSceneWaitsForTheContent)
{
    const auto isTold = [] { return !Find("SplashPanel").IsNull() && !Find("AlertPopup").IsNull(); };
    // Content that is loaded or cached would hide the missing bundle, so both are cleared before
    // the sign-in.
    AssetBundleManager::Instance()->UnloadAndClearAllBundles();
    AssetBundleManager::Instance()->ClearAllCaches();
    server.levers.missingBundles = {"covers"};
    Start("Ada");
    ASSERT_TRUE(RunUntil(isTold, 90));
    Run(1);
    Picture("login_content_fails");
    EXPECT_EQ(Label(Find("AlertPopup").Find("txtMessage")).Text(), LocalizationManager::GetString(Strings::API_ERROR_MESSAGE_UNKNOWN)) << "the alert doesn't blame the player's internet";
    EXPECT_TRUE(Find("AlertPopup").Find("btnNegative").IsActive()) << "the player can also leave the game";

    // A new sign-in starts the loading again. No alert of the first loading may be left.
    PressBackKey();
    server.CloseSockets();
    // The wait for the loss of the login comes first. Otherwise the next line would be satisfied
    // by the old login, before the new one has begun.
    ASSERT_TRUE(RunUntil([] { return !App::Instance()->IsLoggedIn(); }));
    ASSERT_TRUE(RunUntil([] { return App::Instance()->IsLoggedIn(); }));
    Run(1);
    ASSERT_TRUE(RunUntil(isTold, 90));
    Run(1);
    // The alert has to be the last child, so that nothing lies over it.
    EXPECT_EQ(Find("AlertPopup").SiblingIndex(), BaseLayout::GetSafeArea().Children().size() - 1);
    server.levers.missingBundles = {};
    Click(Find("AlertPopup").Find("btnPositive"));
    EXPECT_TRUE(Reach(Scenes::MAIN));
}

TEST_F(LoginScene, WrongParametersAreNotKept)
{
    const ParamsData params = App::Instance()->GetParamsData();
    AssetBundleManager::Instance()->UnloadAndClearAllBundles();
    AssetBundleManager::Instance()->ClearAllCaches();
    // The version stays the same and just the path to the bundles is wrong, so the failed download
    // is what must lead to a new request for the parameters. Launch cleared the counts, hence
    // exactly one.
    App::Instance()->SetParamsData({QString(params.params).replace("/bundles/", "/nowhere/"), params.version});
    Start("Ada");
    ASSERT_TRUE(RunUntil([] { return !Find("SplashPanel").IsNull() && !Find("AlertPopup").IsNull(); }, 90));
    Run(1);
    Click(Find("AlertPopup").Find("btnPositive"));
    ASSERT_TRUE(Reach(Scenes::MAIN));
    EXPECT_EQ(server.asked["params"], 1);
}

// The server already ties this device to ada, so the guest gets her account and the typed name is
// dropped.
TEST_F(LoginScene, ADeviceThatHasAnAccountAfterAllGetsIt)
{
    server.accounts->Create("ada", "Ada", "US", 1);
    server.accounts->SetDevice(Device::GetId().toStdString(), "ada");
    Start("Somebody");
    ASSERT_TRUE(Reach(Scenes::MAIN));
    EXPECT_EQ(App::Instance()->GetMyUser().nickname, "Ada");
}

// ---- With a sign-in provider

TEST_F(LoginScene, ASocialAccountIsRegisteredOnceAndThenKnown)
{
    const struct { const char *button, *person, *name; } cases[] = {
        {"btnLoginWithFacebook", "person1001", "Ann"},
        {"btnLoginWithGoogle", "person1002", "player.1002"}};
    for (const auto& c : cases) {
        QString uid;
        // The first round registers the person and the second must find the same account without
        // registering. The provider's name is used in both, not the one typed.
        for (const bool isKnown : {false, true}) {
            Name().SetText("Typed");
            Choose(c.button, c.person);
            ASSERT_TRUE(Reach(Scenes::MAIN)) << c.button;
            EXPECT_EQ(server.asked["register"], isKnown ? 0 : 1);
            EXPECT_EQ(Profile()["nickname"], c.name);
            // In the first round uid is still empty and differs from the stored one; in the second
            // it must be equal.
            EXPECT_EQ(isKnown, uid == PreferenceHelper::GetUId());
            uid = PreferenceHelper::GetUId();
            // Unties the device from the account. With the stored uid deleted below as well, the
            // second round can recognise the player by the social account alone.
            server.accounts->SetDevice(Device::GetId().toStdString(), "nobody");
            SignInService::Get(SignInService::FACEBOOK)->SignOut();
            PreferenceHelper::DeleteAll();
            Launch();
        }
    }
}

TEST_F(LoginScene, ASocialAccountOfTheOtherCountryBringsItsLanguageAtOnce)
{
    // The device is set to English, and the account found through the provider's id 1001 is
    // Turkish. The language must have changed by the time the main scene is reached.
    server::Account& ada = server.accounts->Create("ada", "Ada", "TR", 1);
    ada.profile["social_logins"].push_back({{"platform", "google"}, {"pid", "1001"}});
    Choose("btnLoginWithGoogle", "person1001");
    ASSERT_TRUE(Reach(Scenes::MAIN));
    EXPECT_EQ(App::Instance()->GetMyUser().uid, "ada");
    EXPECT_EQ(LocalizationManager::GetLanguageCode(), "TR");
}

// A refused question is not the answer that there is no account. Going on to register would give a
// player with an account a second one.
TEST_F(LoginScene, AnUnansweredQuestionForAnAccountRegistersNobody)
{
    server.levers.faults.assign(3, {.name = "check_social_account", .kind = Levers::Fault::Refuse});
    Choose("btnLoginWithGoogle", "person1001");
    ASSERT_TRUE(RunUntil([] { return !Find("AlertPopup").IsNull(); }, 90));
    EXPECT_EQ(server.asked["pre_register"], 0);
}

TEST_F(LoginScene, AfterACancelledOrFailedSignInEverythingIsAsBefore)
{
    // Each way out is tried with both buttons in the same scene, so anything left behind by one
    // attempt would disturb the next. The guest start at the end shows that the scene still works.
    for (const char* way : {"btnCancel", "btnFail", "btnClose"}) {
        for (const char* button : {"btnLoginWithFacebook", "btnLoginWithGoogle"}) {
            Choose(button, way);
            EXPECT_TRUE(RunUntil([] { return WebSocketManager::Instance()->IsConnected() && Find("IndicatorLayout").IsNull(); })) << button << way;
        }
    }
    EXPECT_EQ(server.asked["check_social_account"], 0);
    Start("Ada");
    EXPECT_TRUE(Reach(Scenes::MAIN));
}

TEST_F(LoginScene, APhoneWithoutTheProviderSaysSoAndStaysConnected)
{
    struct : IAppleLoginEvent
    {
        QStringList heard;
        void OnAppleLoginSuccess(const QString&, const QString&, const QString& name) override { heard << name; }
        void OnAppleLoginFailed(const QString&) override { heard << "failed"; }
    } listener;
    // The listener is a local object, so it has to be removed before the test ends, or the manager
    // would keep a pointer to a dead one.
    AppleLoginManager::Instance()->AddListener(&listener);
    const auto signIn = [] {
        App::Instance()->SetPausedForAppleLogin();
        AppleLoginManager::Instance()->Login();
    };
    signIn();
    // Checked without letting time pass: on this platform the failure is reported within Login
    // itself.
    EXPECT_EQ(listener.heard, QStringList{"failed"});
    EXPECT_TRUE(RunUntil([] { return WebSocketManager::Instance()->IsConnected(); }));

    Device::SetPlatform(Device::Platform::IOS);
    signIn();
    Run(1);
    Click(Find("SignInChooser").Find("person1003"));
    EXPECT_TRUE(RunUntil([&] { return listener.heard.size() == 2; }));
    EXPECT_EQ(listener.heard.last(), "Maximiliano Opp");
    // The platform is a global setting and would carry over into the tests that follow.
    Device::SetPlatform(Device::Platform::ANDROID);
    AppleLoginManager::Instance()->RemoveListener(&listener);
}

TEST_F(LoginScene, Pictures)
{
    for (const QSize size : {QSize(1080, 1920), QSize(978, 2120)}) {
        Stage::Close();
        Stage::Open(size);
        for (const QString language : {"us", "tr"}) {
            const QString suffix = QString("_%1_%2").arg(size.width()).arg(language);
            PreferenceHelper::DeleteAll();
            Device::SetLanguage(language == "tr" ? QLocale::Turkish : QLocale::English);
            Launch();
            // Waits for the content, so that the pictures don't depend on how far the loading has
            // come.
            RunUntil([] { return AssetBundleManager::Instance()->IsAllBundleLoaded(); });
            Picture("login" + suffix);
            Click(Find("btnAvatar1"));
            // A name of two letters is too short, so the alert shows and the scene stays, ready
            // for the picture of the chooser.
            Start("Al");
            Run(1.5);
            Picture("login_alert" + suffix);
            Click(Find("btnLoginWithGoogle"));
            Run(1);
            Picture("login_chooser" + suffix);
        }
    }
}
