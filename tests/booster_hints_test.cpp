// The hints that lead a new player through the booster phases of the first match.
#include "boosters/BoosterLayout.h"
#include "boosters/BoosterPlayersLayout.h"
#include "boosters/BoosterSlotsLayout.h"
#include "core/PreferenceHelper.h"
#include "core/Strings.h"
#include "engine/Stage.h"
#include "fixture/SampleMatch.h"
#include "fixture/SignedInGame.h"
#include "match/GameSceneController.h"

// Plays the booster phases inside the game scene, with a server that stays silent unless a test
// speaks for it, and checks which hint is on the screen at which moment. Open puts the player into
// a phase, Used reports a thrown booster, and ComeBack starts the scene again as after a lost
// connection. Clicks and Run then carry the player and the time forward, and Hint reads the text
// that is shown. The number of the match, that of the question and a stored preference decide
// which hints can come.
class BoosterHintsTest : public SignedInGame
{
protected:
    void SetUp() override
    {
        SignedInGame::SetUp();
        server->levers.silent = true;
    }
    // Opens the booster phase after question `questionCount`. The player is second in the ranking.
    void Open(int playerCount, int questionCount = 1, int matchCount = 1)
    {
        app->GetMyUser().totalMatchCount = matchCount;
        const auto match = MakeMatch(playerCount, 440);
        match->boostTime = 30;
        match->state = AppState::IN_PLAY;
        app->SetMatchData(match);
        StartScene(Scenes::GAME);
        // Sent after the scene has started, since it opens the panel that the next line waits for.
        // With the server's present time in updated_at the phase counts as just begun.
        Receive("next_state", QString(R"({"game_status": "booster", "status": "inplay", "next_question_id": %1, "updated_at": %2})").arg(questionCount).arg(qint64(app->GetServerTime())).toUtf8());
        ASSERT_TRUE(RunUntil([] { return Panel().IsDrawn(); }));
        Run(0.6);
    }
    // Unlike Open, this sends no new next_state and sets no new match, so the scene finds what the
    // app still holds. The flag is set first, so that the scene starts as a return.
    void ComeBack()
    {
        app->SetIsReconnecting(true);
        StartScene(Scenes::GAME);
        ASSERT_TRUE(RunUntil([] { return Panel().IsDrawn(); }));
    }
    void Used(const char* by, const char* on, const BoosterType& booster)
    {
        Receive("booster_used", QString(R"({"uid": "%1", "to": "%2", "b_id": %3, "coin": 860, "gem": 345})").arg(by, on).arg(booster.GetId()).toUtf8());
    }

    static View Panel() { return View(Stage::SceneLayer()).Find("mBoosterPanel"); }
    static View Find(const char* name) { return Panel().Find(name); }
    static View Slot(const BoosterType& booster) { return View(Widget<BoosterSlotsLayout>(Find("mSlots"))->GetBoosterLayout(booster.GetId())); }
    static View Card(const char* uid) { return View(Widget<BoosterPlayersLayout>(Find("mPlayers"))->GetPlayerLayout(uid)); }
    // The text of the hint on the screen; empty: there is none.
    static QString Hint()
    {
        // A panel that is still drawn but disabled counts as no hint.
        const View hint = Find("TutorialPanel");
        return hint.IsDrawn() && hint.Item()->isEnabled() ? Label(hint.Find("txtMessage")).Text() : QString();
    }
    static QString Text(Strings key) { return LocalizationManager::GetString(key); }
    // Returns as soon as the place or the scale differs from that at the call, so after true the
    // view can still be in the middle of its movement, and a test can tap it right then. After
    // false the whole time has passed.
    static bool MovesWithin(const View& view, double seconds)
    {
        const QPointF place = view.WorldPosition(), scale = view.LocalScale();
        return RunUntil([=] { return view.WorldPosition() != place || view.LocalScale() != scale; }, seconds);
    }
};

using enum Strings;

TEST_F(BoosterHintsTest, Look)
{
    ASSERT_TRUE(LoadBundles());
    for (const int playerCount : {5, 10}) {
        const auto show = [&](const char* name, const std::function<void()>& act) {
            PictureInBothLanguages(QString("booster_hint_%1_%2").arg(name).arg(playerCount), [&] {
                LoadCatalogues(LocalizationManager::GetLanguageCode() == "TR" ? "TR" : "US");
                // The attack hint doesn't come once this preference is set, so it is cleared for
                // each picture; otherwise one picture could use up the hint of the next.
                PreferenceHelper::SetBool(PreferenceKey::AUTO_BOOSTER_TUTORIAL_SHOWN, false);
                act();
            });
        };
        show("warning", [&] { Open(playerCount); Used("rival0", "me", BoosterType::MUD); Run(2); });
        show("revenge", [&] { Open(playerCount); Used("rival0", "me", BoosterType::MUD); Run(6); });
        show("throw", [&] { Open(playerCount); Click(Slot(BoosterType::MUD)); Run(1); });
        show("attack", [&] { Open(playerCount, 2); Run(2); });
    }
}

TEST_F(BoosterHintsTest, EachHintHasItsMoment)
{
    const auto hit = [this] { Used("rival0", "me", BoosterType::ICE); };
    const auto tapSlot = [] { Click(Slot(BoosterType::ICE)); };
    // A row opens the given phase of the given match, runs act, waits `after` seconds and
    // compares. So a hit shows the warning after 1 second, and after 6 the call for revenge has
    // taken its place. The quick attack is checked apart from the hint: in the third phase it is
    // there without one.
    const struct { const char* name; int questionCount, matchCount; bool isAttackKnown; std::function<void()> act; double after; QString hint; bool hasQuickAttack; } cases[] = {
        {"nothing happens", 1, 1, false, [] {}, 3, "", false},
        {"hit", 1, 1, false, hit, 1, Text(TUTORIAL_PANEL_WATCH_OUT_TO_USED_BOOSTERS_ON_YOU), false},
        {"hit, and the warning has been read", 1, 1, false, hit, 6, Text(TUTORIAL_PANEL_REVENGE), false},
        {"hit after a throw", 1, 1, false, [=] { tapSlot(); Run(0.1); Click(Card("rival2")); Run(0.6); hit(); }, 1, "", false},
        {"a target is wanted", 1, 1, false, tapSlot, 1, Text(TUTORIAL_PANEL_USE_BOOSTER_ON_SOMEONE), false},
        {"the second phase", 2, 1, false, [] {}, 1.5, Text(TUTORIAL_PANEL_AUTO_BOOSTER), true},
        {"… in its first moment", 2, 1, false, [] {}, 0.1, "", false},
        {"… while a target is chosen", 2, 1, false, tapSlot, 3, "", false},
        {"… and the booster is put back", 2, 1, false, [=] { tapSlot(); tapSlot(); }, 3, Text(TUTORIAL_PANEL_AUTO_BOOSTER), true},
        {"… after a hit", 2, 1, false, hit, 6.5, Text(TUTORIAL_PANEL_AUTO_BOOSTER), true},
        {"the hint was seen with another account", 2, 1, true, [] {}, 3, "", false},
        {"… in the first phase", 1, 1, true, [] {}, 3, "", false},
        {"the third phase", 3, 1, false, [] {}, 3, "", true},
        {"the second match", 1, 2, false, [=] { hit(); tapSlot(); }, 3, "", true},
    };
    for (const auto& c : cases) {
        PreferenceHelper::SetBool(PreferenceKey::AUTO_BOOSTER_TUTORIAL_SHOWN, c.isAttackKnown);
        Open(4, c.questionCount, c.matchCount);
        c.act();
        Run(c.after);
        EXPECT_EQ(Hint(), c.hint) << c.name;
        EXPECT_EQ(Find("mAutoBoosterLayout").IsActive(), c.hasQuickAttack) << c.name;
    }
}

TEST_F(BoosterHintsTest, ThePlayerDoesWhatTheHintsTell)
{
    Open(4);
    Used("rival0", "me", BoosterType::ICE);
    Run(1);
    Click(Slot(BoosterType::MUD));
    EXPECT_FALSE(Find("mFade").IsActive()) << "no slot can be pressed while the warning is shown";
    // Together with the second above, 6 seconds have passed since the hit, enough for revenge to
    // follow the warning.
    Run(5);
    Used("rival2", "me", BoosterType::ICE);
    Run(1);
    EXPECT_EQ(Hint(), Text(TUTORIAL_PANEL_REVENGE)) << "another hit doesn't replace the hint";
    Click(Slot(BoosterType::ICE));
    EXPECT_FALSE(Find("mFade").IsActive()) << "a slot that the hint doesn't light can't be pressed";
    Click(Slot(BoosterType::MUD));
    Run(1);
    EXPECT_EQ(Hint(), Text(TUTORIAL_PANEL_USE_BOOSTER_ON_SOMEONE));
    Click(Find("mTimerLayout"));
    EXPECT_TRUE(Find("mFade").IsActive()) << "a tap beside what is lit doesn't put the booster back";
    Click(Card("rival3"));
    Run(1);
    EXPECT_EQ(Hint(), "");
    EXPECT_TRUE(RunUntil([this] { return server->asked["use_booster"] == 1; }));

    Open(4, 2);
    const QPointF slot = Slot(BoosterType::ICE).WorldPosition();
    Press(slot);
    Run(1);
    EXPECT_EQ(Hint(), "") << "no hint comes while a finger is down";
    Release(slot);
    Click(Slot(BoosterType::ICE));
    Run(1.5);
    Click(Find("btnThis"));
    EXPECT_TRUE(RunUntil([this] { return server->asked["use_booster"] == 2; })) << "the quick attack throws a booster";
    Run(1);
    EXPECT_EQ(Hint(), "");

    Open(4, 3);
    Click(Find("btnThis"));
    Used("rival0", "me", BoosterType::ICE);
    Run(1);
    EXPECT_EQ(Hint(), "") << "a player who has attacked needs no hint";
}

TEST_F(BoosterHintsTest, WhoComesBackIsLedOnAndHearsNothingTwice)
{
    Open(4);
    Used("rival0", "me", BoosterType::ICE);
    Run(1);
    EXPECT_EQ(Hint(), Text(TUTORIAL_PANEL_WATCH_OUT_TO_USED_BOOSTERS_ON_YOU));
    // A hint that was on the screen counts as heard, even if the connection was lost before its
    // time was up: the return skips the warning and goes on to revenge.
    ComeBack();
    Run(2);
    EXPECT_EQ(Hint(), Text(TUTORIAL_PANEL_REVENGE));
    ComeBack();
    Run(2);
    EXPECT_EQ(Hint(), "");
    EXPECT_TRUE(MovesWithin(Slot(BoosterType::MUD), 2.5));
    Click(Slot(BoosterType::MUD));
    Run(1);
    EXPECT_EQ(Hint(), Text(TUTORIAL_PANEL_USE_BOOSTER_ON_SOMEONE));
    ComeBack();
    Click(Slot(BoosterType::MUD));
    Run(1);
    EXPECT_EQ(Hint(), "");

    Open(4, 2);
    Run(1.5);
    EXPECT_EQ(Hint(), Text(TUTORIAL_PANEL_AUTO_BOOSTER));
    ComeBack();
    Run(2);
    EXPECT_EQ(Hint(), "");
    EXPECT_TRUE(Find("mAutoBoosterLayout").IsActive());
}

TEST_F(BoosterHintsTest, RemindersMoveWhatHeMayTapAndLeaveItInItsPlace)
{
    Open(4, 3);
    const QPointF slotPlace = Slot(BoosterType::MUD).WorldPosition(), cardPlace = Card("rival2").WorldPosition();
    Used("rival0", "me", BoosterType::ICE);
    Run(6);
    // After one hit the slot is at rest between 6 and 8.5 seconds; the reminders below follow the
    // hit by rival2.
    EXPECT_FALSE(MovesWithin(Slot(BoosterType::MUD), 2.5));
    Used("rival2", "me", BoosterType::ICE);
    for (int round = 0; round < 3; ++round) {
        ASSERT_TRUE(MovesWithin(Slot(BoosterType::MUD), 2.5));
        // Lets the movement end, so that the next round sees a new one and not the rest of this.
        Run(1.2);
    }
    ASSERT_TRUE(MovesWithin(Slot(BoosterType::MUD), 2.5));
    // The slot is tapped while it moves, and has to be back at its place and full size without a
    // Run in between.
    Click(Slot(BoosterType::MUD));
    EXPECT_EQ(Slot(BoosterType::MUD).WorldPosition(), slotPlace);
    EXPECT_EQ(Slot(BoosterType::MUD).LocalScale(), QPointF(1, 1));

    // Two obstacles fill up rival3, while rival2 can still be hit. The slot tapped above waits for
    // its target, so now it is the cards that move.
    for (const char* by : {"rival0", "rival2"})
        Used(by, "rival3", BoosterType::ICE);
    Run(1.5);
    EXPECT_FALSE(MovesWithin(Card("rival3"), 2.5)) << "nothing more can be thrown at this rival";
    EXPECT_FALSE(MovesWithin(Card("me"), 2.5));
    ASSERT_TRUE(MovesWithin(Card("rival2"), 2.5));
    Click(Slot(BoosterType::MUD));
    EXPECT_EQ(Card("rival2").WorldPosition(), cardPlace);
    EXPECT_FALSE(MovesWithin(Card("rival2"), 2.5));
    EXPECT_EQ(Slot(BoosterType::MUD).WorldPosition(), slotPlace);
}

TEST_F(BoosterHintsTest, WhatIsOverOrCoveredShowsNoHint)
{
    Open(3);
    Used("rival0", "me", BoosterType::ICE);
    // The event comes 4.5 seconds after the hit and the check after 7.5. If the phase went on, the
    // revenge hint would be up by then, as it is after 6.
    Run(4.5);
    GameSceneController::QUESTION_PANEL_OPENING_EVENT.Send();
    Run(3);
    EXPECT_EQ(Hint(), "") << "the phase has ended before the next hint";

    Open(3);
    Click(Slot(BoosterType::MUD));
    Run(1);
    // The hint is checked before each hit lands: it is there with no obstacle and with one on
    // rival0, and gone with two. The last two hits fill up rival2, which leaves no target in a
    // match of three.
    for (const char* target : {"rival0", "rival0", "rival2", "rival2"}) {
        EXPECT_EQ(Hint() == "", QString(target) == "rival2") << "the hint closes when its target, rival0, can't be hit any more";
        Used("rival2", target, BoosterType::ICE);
        Run(0.1);
    }
    Click(Slot(BoosterType::MUD));
    EXPECT_FALSE(Find("mFade").IsActive()) << "when no rival can be hit any more, the booster can be put back";

    Open(3);
    Click(Find("btnOpenBoosterChat"));
    Used("rival0", "me", BoosterType::ICE);
    Run(2);
    EXPECT_EQ(Hint(), "") << "no hint comes while the chat is open";
    // The hit came while the chat was open; its warning is held back until the chat closes, not
    // dropped.
    PressBackKey();
    Run(1);
    EXPECT_EQ(Hint(), Text(TUTORIAL_PANEL_WATCH_OUT_TO_USED_BOOSTERS_ON_YOU));
    GameSceneController::QUESTION_PANEL_OPENING_EVENT.Send();
    Run(0.1);
    EXPECT_EQ(Hint(), "") << "the hint closes for the question";

    Open(3);
    Used("rival0", "me", BoosterType::ICE);
    BaseTemplateController::SetApplicationPaused(true);
    Run(6);
    EXPECT_EQ(Hint(), "");
    BaseTemplateController::SetApplicationPaused(false);
}
