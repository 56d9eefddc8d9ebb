/*
 * Drives the nickname popup and the Instagram handle popup by clicks and typed text, with a test
 * server on the other side. Each test opens a popup, sets the field, clicks, and then compares the
 * alert's text, the client's user and the server's account. The client and the server hold their
 * own copies of the gem count and the names, so a check on one side does not cover the other. Some
 * tests let the server answer by itself; others silence it and hand the client its answers one at
 * a time.
 */
#include "core/Extension.h"
#include "core/Strings.h"
#include "engine/Stage.h"
#include "fixture/SignedInGame.h"
#include "profile/EditInstagramPopup.h"
#include "profile/EditProfilePopup.h"

class ProfileNames : public SignedInGame
{
protected:
    void SetUp() override
    {
        SignedInGame::SetUp();
        // Both sides start with the same sum, twice the price, so one paid change leaves exactly
        // Cost() and a second charge would leave 0.
        account.profile["gem"] = app->GetMyUser().gemCount = 2 * Cost();
    }
    int Cost() const { return app->GetParams().nickname_change_cost; }
    static View Find(const char* name) { return View(Stage::SceneLayer()).Find(name); }
    static void OpenNickname()
    {
        EditProfilePopup::Open(nullptr);
        Run(0.6);
    }
    void OpenHandle(const QString& handle)
    {
        // The handle is written before the popup is given the user. With no handle the tests use
        // btnAddInstaAcc, otherwise btnChangeInstaAcc.
        app->GetMyUser().customization.socials.instagram = handle;
        Open<EditInstagramPopup>([this](auto* popup) { popup->SetData(app->GetMyUser(), nullptr); });
    }
    // The text of the open alert. Closes the alert.
    static QString Alert()
    {
        Run(0.6);
        const View alert = Find("AlertPopup");
        const Label header(alert.Find("txtHeader")), message(alert.Find("txtMessage"));
        // An alert whose message label is inactive is judged by its header instead.
        const QString text = (message.IsActive() ? message : header).Text();
        // The alert is removed at once so that the next search for AlertPopup can't find this one
        // again.
        alert.Destroy();
        return text;
    }
};

TEST_F(ProfileNames, ANicknameIsPaidOnceAndOnlyWhenItIsNew)
{
    using enum Strings;
    OpenNickname();
    const InputField field(Find("ifNickname"));
    const std::pair<const char*, Strings> refused[] = {
        {"IŞIL", LOGIN_SCENE_SAME_NAME_ALERT}, {"Işıl", LOGIN_SCENE_SAME_NAME_ALERT}, {" ab ", LOGIN_SCENE_LOW_CHARACTER_COUNT_ALERT},
        {"abcdefghijklmnop", LOGIN_SCENE_HIGH_CHARACTER_COUNT_ALERT}};
    EXPECT_EQ(field.Text(), "IŞIL");
    for (const auto& [name, alert] : refused) {
        field.SetText(name);
        Click(Find("btnChangeNickname"));
        EXPECT_EQ(Alert(), LocalizationManager::GetString(alert)) << name;
    }
    // The outer spaces and the angle brackets are dropped, which leaves "Ada bL.". The second
    // click comes before the answer and must not send a second request.
    field.SetText(" Ada <b>L. ");
    Click(Find("btnChangeNickname"));
    Click(Find("btnChangeNickname"));
    ASSERT_TRUE(Arrives("nickname_changed"));
    EXPECT_EQ(server->asked["change_nickname"], 1);
    EXPECT_EQ(app->GetMyUser().nickname, "Ada bL.");
    EXPECT_EQ(app->GetMyUser().gemCount, Cost());
    EXPECT_ANY_THROW(server->Ask(account, "change_nickname", {{"value", "Ada bL."}})) << "a request that is repeated because its answer was lost is not paid again";
    EXPECT_EQ(account.profile["gem"], Cost());
    EXPECT_EQ(Alert(), LocalizationManager::GetString(NICKNAME_CHANGED_ALERT));

    // From here on the server gives no answers of its own, and the test supplies the errors.
    server->levers.silent = true;
    field.SetText("Ada");
    Click(Find("btnChangeNickname"));
    ReceiveError("change_nickname", "unknown");
    Alert();
    Click(Find("btnChangeNickname"));
    // One request was counted above and two are made here; the third can only go out if the first
    // error released the button.
    EXPECT_TRUE(RunUntil([this] { return server->asked["change_nickname"] == 3; })) << "an error frees the button";
    ReceiveError("change_nickname", "insufficient_gem");
    EXPECT_EQ(Alert(), Extension::ToVXUpper(LocalizationManager::GetString(INSUFFICIENT_GEM)));
    // One gem is missing and the field is empty as well. The alert is about the gems, so the price
    // is checked before the name.
    app->GetMyUser().gemCount = Cost() - 1;
    field.SetText("");
    Click(Find("btnChangeNickname"));
    EXPECT_EQ(Alert(), Extension::ToVXUpper(LocalizationManager::GetString(INSUFFICIENT_GEM)));
}

TEST_F(ProfileNames, ANewNameWhoseAnswerNeverComesLeavesTheDialogUsable)
{
    // Only the server's count is raised, so the two sides agree again only once a fresh profile
    // has arrived.
    account.profile["gem"] = 3 * Cost();
    OpenNickname();
    InputField(Find("ifNickname")).SetText("Ada");
    server->levers.faults.push_back({"change_nickname", Levers::Fault::Drop});
    Click(Find("btnChangeNickname"));
    // The 11 seconds have to outlast the client's wait for an answer, since the alert is expected
    // right after them.
    Run(11);
    EXPECT_EQ(Alert(), LocalizationManager::GetString(Strings::API_ERROR_MESSAGE_UNKNOWN));
    ASSERT_TRUE(Arrives("profile"));
    EXPECT_EQ(app->GetMyUser().nickname, account.profile["nickname"].get<std::string>().c_str());
    EXPECT_EQ(app->GetMyUser().gemCount, account.profile["gem"]);

    InputField(Find("ifNickname")).SetText("Eda");
    server->levers.faults.push_back({"change_nickname", Levers::Fault::Close});
    Click(Find("btnChangeNickname"));
    // The loss of the connection is awaited first; otherwise the next wait could succeed at once
    // on the old connection.
    ASSERT_TRUE(RunUntil([this] { return app->GetConnection().GetState() != Connection::SIGNED_IN; }));
    ASSERT_TRUE(RunUntil([this] { return app->GetConnection().GetState() == Connection::SIGNED_IN; }));
    Run(1);
    Click(Find("btnChangeNickname"));
    EXPECT_EQ(Alert(), LocalizationManager::GetString(Strings::LOGIN_SCENE_SAME_NAME_ALERT)) << "the name was changed before the connection broke";
}

TEST_F(ProfileNames, TheHandleThatWasSentIsStored)
{
    server->levers.silent = true;
    OpenHandle("");
    const InputField field(Find("ifInstaAcc"));
    // Two dots in a row shrink to one, so the field holds "ada.l_1".
    field.SetText("ada..l_1");
    EXPECT_EQ(field.Text(), "ada.l_1");
    EXPECT_TRUE(Find("btnTry").IsActive());
    for (int i = 0; i < 2; ++i)
        Click(Find("btnAddInstaAcc"));
    // The field changes while the request is still unanswered. The answer carries no handle, so
    // the client has to remember the one it sent.
    field.SetText("ada l");
    EXPECT_FALSE(Find("btnTry").IsActive()) << "a handle with a space has no page to open";
    ASSERT_TRUE(RunUntil([this] { return server->asked["change_socials"] > 0; }));
    Receive("socials_changed", "{}");
    EXPECT_EQ(server->asked["change_socials"], 1);
    EXPECT_EQ(app->GetMyUser().customization.socials.instagram, "ada.l_1");
    Alert();
    EXPECT_FALSE(Find("EditInstagramPopup"));
}

TEST_F(ProfileNames, AHandleThatIsNoneIsRefused)
{
    OpenHandle("ada");
    const InputField field(Find("ifInstaAcc"));
    Click(Find("btnChangeInstaAcc"));
    EXPECT_EQ(Alert(), LocalizationManager::GetString(Strings::LOGIN_SCENE_SAME_NAME_ALERT));
    // The popup lets this handle through, and the refusal comes from the server.
    field.SetText("ada l");
    Click(Find("btnChangeInstaAcc"));
    ASSERT_TRUE(Arrives("invalid_social_url"));
    EXPECT_EQ(Alert(), LocalizationManager::GetString(Strings::PROFILE_PANEL_INSTA_POPUP_INVALID_ID_ERROR));
    // Clearing the field is a valid change and removes the stored handle.
    field.SetText("");
    Click(Find("btnChangeInstaAcc"));
    ASSERT_TRUE(Arrives("socials_changed"));
    EXPECT_EQ(account.profile["customization"]["socials"]["instagram"], "");
}

TEST_F(ProfileNames, Looks)
{
    app->GetMyUser().nickname = "Oğuzhan Büyükç.";
    PictureInBothLanguages("edit_nickname", [] { OpenNickname(); });
    PictureInBothLanguages("edit_handle", [this] { OpenHandle("isil.agaoglu_1"); });
    PictureInBothLanguages("edit_handle_first", [this] { OpenHandle(""); });
}
