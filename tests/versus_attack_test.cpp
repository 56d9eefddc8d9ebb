// How the players of a duel put obstacles on each other's questions, and how such a question looks.
#include "Accounts.h"
#include "Catalogues.h"
#include "boosters/InstantBoosterLayout.h"
#include "core/PreferenceHelper.h"
#include "engine/Stage.h"
#include "fixture/DuelGame.h"
#include "ui/question/AnswersLayout.h"
#include "versus/attack/VersusQuestionBoosterEffectLayout.h"
#include "versus/attack/VersusUseBoostersPopup.h"
#include "versus/question/VersusQuestionPanel.h"

// The tests change the server's duel directly and let the game read it again, then work the popup
// or the question as a player would. Views are found by their object names.
class VersusAttackTest : public DuelGame
{
protected:
    void SetUp() override
    {
        // Set before the base class starts the game, which then begins with this balance.
        account.profile["coin"] = 900;
        account.profile["best_trophy"] = 900;
        DuelGame::SetUp();
        // Counts the tutorial as seen, because its hints would lie over the popup. The two tests
        // about the hints switch it back on.
        PreferenceHelper::SetBool(PreferenceKey::VERSUS_BOOSTER_TUTORIAL_SHOWN, true);
    }

    server::Json& Begin(int mySide, const char* state)
    {
        // Side 0 plays first. The returned reference is the server's own record, so a test sees
        // later changes in it and can make some itself, which reach the game with the next
        // ReadDuel.
        OpenDuel(mySide == 0);
        server::Json& duel = *server->Get<server::Duels>().Find(id);
        server::GiveTurn(*server, duel, mySide);
        duel["state"] = state;
        ReadDuel();
        return duel;
    }

    // ---- The attack
    void OpenPopup()
    {
        popup = BaseLayout::CreatePopup<VersusUseBoostersPopup>(false);
        Run(0.6);
    }
    View Find(const char* name) const { return View(popup).Find(name); }
    // Collects all matches, hidden ones and the root included, in the order of the tree. Shown
    // depends on that order to list texts from first to last.
    static QList<View> FindAll(const char* name, QQuickItem* in)
    {
        QList<View> found;
        for (QList<View> views{View(in)}; !views.isEmpty();) {
            const View view = views.takeFirst();
            if (view.Item()->objectName() == name)
                found.append(view);
            // Children go in front of the views still waiting, so a branch is finished before its
            // neighbour: A with the children B and C, and D within B, gives A, B, D, C.
            views = view.Children() + views;
        }
        return found;
    }
    QString Shown(const char* name) const
    {
        QStringList texts;
        // A hidden label adds an empty text rather than nothing, so a gap shows in the result:
        // with the middle one of three hidden it is "4  6".
        for (const View& view : FindAll(name, popup))
            texts.append(view.IsActive() ? Label(view).Text() : "");
        return texts.join(' ');
    }
    void Throw(const BoosterType& boosterType)
    {
        // Nothing reports a booster that isn't found or can't be placed; the tests check the
        // outcome instead.
        for (const View& slot : FindAll("mVersusBoosterLayout", popup)) {
            if (Widget<BoosterSlotLayout>(slot)->GetBoosterType() == boosterType)
                Click(slot);
        }
    }
    bool CanApply() const { return Button(Find("btnApply")).IsInteractable(); }

    // ---- A question with obstacles and boosters
    void Ask()
    {
        // Comes first, so that what a test has just changed in the server's record is in the data
        // used below.
        ReadDuel();
        // The parts are made once and then filled again, as a reused panel would do it, so a
        // second call also checks that nothing of the former question remains.
        if (!answers) {
            answers = qobject_cast<AnswersLayout*>(Stage::Instantiate("Prefabs/Items/AnswersLayout", BaseLayout::GetSafeArea().Item()));
            answers->setPosition({40, 1030});
            answers->setWidth(BaseLayout::GetSafeArea().GetWidth() - 80);
            // There is no question panel here, so this sends the event that locks the controls
            // once an answer is chosen.
            answers->OnAnswerChosen([](int) { VersusQuestionPanel::ALL_INTERACTIONS_ARE_DISABLED_EVENT.Send(); });
            effects = qobject_cast<VersusQuestionBoosterEffectLayout*>(Stage::Instantiate("Prefabs/Items/VersusQuestionBoosterEffectLayout", BaseLayout::GetSafeArea().Item()));
            effects->setPosition({40, 1690});
            effects->setWidth(answers->width());
            // The effects need the answers before SetData, since they lay the obstacles on them.
            effects->SetParts(answers);
        }
        answers->SetData({"tuz gölü", "van gölü", "beyşehir gölü"});
        effects->SetData(app->GetVersusMatchData()->GetCurrentRound()->questions[0]);
        Run(0.05);
    }
    View Slot(const BoosterType& boosterType) const
    {
        for (const View& slot : FindAll("mBoosterLayout", effects)) {
            // A booster that isn't offered may still have a hidden slot, which counts as none.
            if (slot.IsActive() && Widget<InstantBoosterLayout>(slot)->GetBoosterType() == boosterType)
                return slot;
        }
        return {};
    }
    // Lists the ids in the order of GetAllInstants. As the clicks below show, 7 is REMOVE_OPTION,
    // 9 REMOVE_OBSTACLES, 10 SEE_ANSWERS and 12 JOKER.
    QString Usable() const
    {
        QStringList ids;
        for (const BoosterType& boosterType : BoosterType::GetAllInstants()) {
            if (const View slot = Slot(boosterType); slot && Widget<InstantBoosterLayout>(slot)->IsUsable())
                ids.append(QString::number(boosterType.GetId()));
        }
        return ids.join(' ');
    }

    // These pointers become null when their object is deleted, which is how the tests notice that
    // the popup has closed.
    QPointer<VersusUseBoostersPopup> popup;
    QPointer<AnswersLayout> answers;
    QPointer<VersusQuestionBoosterEffectLayout> effects;
};

TEST_F(VersusAttackTest, ABeginnerIsLedThroughHisFirstAttack)
{
    for (const char* country : {"TR", "US"}) {
        SetLanguage(country);
        Begin(0, "attack");
        // The hints are for a player without a match who hasn't seen them, so both conditions are
        // set up.
        app->GetMyUser().totalVersusMatch = 0;
        PreferenceHelper::SetBool(PreferenceKey::VERSUS_BOOSTER_TUTORIAL_SHOWN, false);
        OpenPopup();
        Run(0.5);
        // Follows the order of the hints: each one points at a control and gives way to the next
        // when that control is clicked. The last click sends the attack.
        for (const char* control : {"mVersusBoosterLayout", "mVersusAutoBoosterLayout", "btnSkipBooster", "btnApply"}) {
            Picture(QString("attack_hint_%1_%2").arg(control, country));
            ASSERT_TRUE(Find("TutorialPanel").IsDrawn()) << control;
            Click(Find(control));
            Run(1.2);
        }
        EXPECT_TRUE(RunUntil([this] { return server->asked["vs_attack"] > 0; }));
        // Without this the request from the first language would satisfy the check in the second.
        server->asked.clear();
    }
}

TEST_F(VersusAttackTest, NobodyHasToFollowAHintAndNoneComesAgain)
{
    Begin(0, "attack");
    app->GetMyUser().totalVersusMatch = 0;
    PreferenceHelper::SetBool(PreferenceKey::VERSUS_BOOSTER_TUTORIAL_SHOWN, false);
    OpenPopup();
    Run(0.5);
    const QString coins = Shown("txtCoin");
    for (int i = 0; i < 3; ++i) {
        ASSERT_TRUE(Find("TutorialPanel").IsDrawn());
        // The coins aren't what a hint points at, so these clicks dismiss the hints without doing
        // what they ask. Three clicks are enough, as the fourth hint doesn't come without an
        // obstacle.
        Click(Find("txtCoin"));
        Run(1.8);
    }
    EXPECT_FALSE(Find("TutorialPanel").IsDrawn()) << "no hint to send an attack that has no obstacles";
    EXPECT_EQ(Shown("txtCoin"), coins);
    // Ignored hints count as shown too.
    EXPECT_TRUE(PreferenceHelper::GetBool(PreferenceKey::VERSUS_BOOSTER_TUTORIAL_SHOWN, false));
}

TEST_F(VersusAttackTest, Look)
{
    LoadCatalogues("TR");
    Begin(1, "attack");
    PictureInBothLanguages("versus_attack", [this] {
        OpenPopup();
        Throw(BoosterType::ICE);
        Throw(BoosterType::MUD);
        Throw(BoosterType::BOMB);
        Run(1.2);
    });
    app->GetMyUser().coinCount = 60;            // enough coins for one obstacle
    app->GetMyUser().gemCount = 0;
    OpenPopup();
    Throw(BoosterType::ICE);
    // Short enough to catch the obstacle on its way to its place.
    Run(0.1);
    Picture("versus_attack_flight");
    Click(Find("btnSkipBooster"));
    Click(Find("btnSkipBooster"));
    Run(1);
    Picture("versus_attack_poor");
    // A locked booster isn't placed; a click on it opens a bubble instead.
    Throw(BoosterType::FLOWER);
    Run(0.5);
    Picture("versus_attack_locked");
    EXPECT_TRUE(Find("InfoBubbleLayout")) << "the bubble explains the locked booster until the popup closes";
    Click(Find("btnClose"));
    Run(0.6);
    Picture("versus_attack_close");
}

TEST_F(VersusAttackTest, WhatIsPlacedReachesTheQuestionsAndIsPaidThen)
{
    const server::Json& duel = Begin(1, "attack");
    OpenPopup();
    EXPECT_EQ(Shown("txtCount1"), "4 5 6") << "who plays second attacks the next round";
    EXPECT_FALSE(CanApply());
    // There are two places for each of three questions, filled in order. This gives ice and ice,
    // then mud and a gap, then mud and mud, which the server lists below as 1 1, 2 and 2 2.
    Throw(BoosterType::ICE);
    Throw(BoosterType::ICE);
    Throw(BoosterType::MUD);
    Click(Find("btnSkipBooster"));          // leaves the second place of the second question empty
    Throw(BoosterType::MUD);
    Throw(BoosterType::MUD);
    Throw(BoosterType::MUD);               // ignored, as there is no place left
    Run(1.2);
    const QString left = Shown("txtCoin");
    // Placing changes just the label. The player's own balance stays at 900 until the server has
    // accepted the attack, and must then equal what the label promised.
    EXPECT_EQ(app->GetMyUser().coinCount, 900);
    EXPECT_NE(left, "900");

    Click(Find("btnApply"));
    Click(Find("btnReset"));               // ignored, as the attack was sent already
    ASSERT_TRUE(Arrives("vs_next_round"));
    EXPECT_EQ(QString::number(app->GetMyUser().coinCount), left);
    const server::Json& attacked = duel["rounds"][1];
    EXPECT_EQ(attacked[0]["sides"][0]["obstacles"], server::Json({1, 1}));
    EXPECT_EQ(attacked[1]["sides"][0]["obstacles"], server::Json({2}));
    EXPECT_EQ(attacked[2]["sides"][0]["obstacles"], server::Json({2, 2}));
    // If no message was sent, value(0) gives an empty one, so the checks fail without a crash.
    const auto line = Heard(VersusUseBoostersPopup::VERSUS_MY_ATTACK_MESSAGE_EVENT).value(0).value<VersusChatData>();
    EXPECT_EQ(line.data.count, 5);
    EXPECT_EQ(line.to_id, "oguz");
    Run(0.6);
    EXPECT_FALSE(popup);
}

TEST_F(VersusAttackTest, WhoThrowsNothingIsAskedOnce)
{
    const server::Json& duel = Begin(0, "attack");
    OpenPopup();
    EXPECT_EQ(Shown("txtCount1"), "1 2 3");
    // One click skips what is left of a question, so three of them use up all six places.
    for (int i = 0; i < 3; ++i)
        Click(Find("btnSkipBooster"));
    Run(0.6);
    EXPECT_FALSE(CanApply());
    // After the last skip the popup asks by itself whether to attack with nothing. Declining keeps
    // it open.
    Click(Find("btnNegative"));
    Run(0.6);
    Picture("versus_attack_skipped");
    EXPECT_FALSE(Button(Find("btnBooster")).IsInteractable()) << "there is no place left";
    EXPECT_TRUE(Find("goOverlay").IsDrawn());
    Click(Find("btnReset"));
    Throw(BoosterType::ICE);
    EXPECT_TRUE(CanApply()) << "all places are empty again";
    // Closing asks again. Agreeing sends an empty attack, and the ice placed just before is
    // dropped, as the empty list below shows.
    Click(Find("btnClose"));
    Run(0.6);
    Click(Find("btnPositive"));
    ASSERT_TRUE(Arrives("vs_next_state"));
    EXPECT_EQ(duel["rounds"][0][0]["sides"][1]["obstacles"], server::Json::array());
    EXPECT_EQ(Heard(VersusUseBoostersPopup::VERSUS_MY_ATTACK_MESSAGE_EVENT).value(0).value<VersusChatData>().data.count, 0);
    Run(0.6);
    EXPECT_FALSE(popup);
}

TEST_F(VersusAttackTest, ARefusedOrLostAnswerLeavesNoDeadEnd)
{
    server::Json& duel = Begin(1, "attack");
    // The server keeps quiet, so that the test can supply the answer itself.
    server->levers.silent = true;
    OpenPopup();
    Throw(BoosterType::ICE);
    Click(Find("btnApply"));
    ReceiveError("vs_attack", "cannot_attack");
    Run(0.1);
    // A refusal gives the coins back and clears the places, so the player can start again.
    EXPECT_EQ(Shown("txtCoin"), "900");
    EXPECT_FALSE(CanApply());
    // Long enough for a missing answer to be reported. The refusal counts as an answer, so no
    // report may come.
    Run(11);
    EXPECT_EQ(CountOf(App::ANSWER_MISSING_EVENT), 0);

    Throw(BoosterType::ICE);
    const int before = Shown("txtCoin").toInt();
    Run(0.6);
    // The label has to follow a balance that grows while an obstacle is placed: it shows the new
    // 950 less the price.
    app->GetMyUser().coinCount += 50;           // as when the player buys coins meanwhile
    app->TellMyUser();
    Run(1.2);
    EXPECT_GT(Shown("txtCoin").toInt(), 900 - 50) << before;

    duel["turn"] = 0;                           // as after an attack whose answer was lost with the connection
    // Has to come before ReadDuel, which would otherwise get no answer. The duel it reads is no
    // longer my turn, and that closes the popup.
    server->levers.silent = false;
    ReadDuel();
    Run(0.6);
    EXPECT_FALSE(popup);
}

TEST_F(VersusAttackTest, AnotherDuelIsAttackedAnew)
{
    Begin(1, "attack");
    OpenPopup();
    Throw(BoosterType::ICE);
    EXPECT_TRUE(CanApply());
    server::Json& other = server->Get<server::Duels>().Create("random", {"oguz", "me"});
    server::GiveTurn(*server, other, 1);
    other["state"] = "attack";
    // ReadDuel goes by this id, so the open popup now receives a different duel. The ice placed
    // for the first one must not be carried over to it.
    id = other["id"];
    ReadDuel();
    EXPECT_FALSE(CanApply());
}

TEST_F(VersusAttackTest, ObstaclesLieOnTheQuestionUntilTheResultIsKnown)
{
    server::Json& duel = Begin(1, "question");
    server::Json& sides = duel["rounds"][0][0]["sides"];
    // Ice and mud lie on my question, and the rival has answered it already. The first makes 9
    // usable and the second 10.
    sides[1]["obstacles"] = {1, 2};
    sides[1]["shown_at"] = qint64(server->Now());
    sides[0].update({{"answer", 2}, {"result", "wrong"}});
    Ask();
    // Ice covers each of the three answers separately, while one piece of mud lies over them all.
    EXPECT_EQ(FindAll("IceBooster", answers).size(), 3);
    EXPECT_EQ(FindAll("MugBooster", answers).size(), 1);
    EXPECT_EQ(Usable(), "7 9 10 12");
    Picture("versus_effects");

    Click(Slot(BoosterType::REMOVE_OBSTACLES));
    ASSERT_TRUE(Arrives("vs_instant_booster_used"));
    Run(1);
    EXPECT_TRUE(FindAll("IceBooster", answers).isEmpty());
    EXPECT_EQ(Usable(), "7 10 12");
    EXPECT_EQ(app->GetMyUser().coinCount, account.profile["coin"]);

    Click(Slot(BoosterType::SEE_ANSWERS));
    // Waits for a second message of this name, since the first one has arrived already. Once the
    // answers are seen, REMOVE_OPTION is gone as well.
    ASSERT_TRUE(RunUntil([this] { return messages.count("vs_instant_booster_used") == 2; }));
    Run(1);
    Picture("versus_effects_seen");
    EXPECT_EQ(Usable(), "12");
    Ask();
    EXPECT_EQ(Usable(), "12") << "the same question, read again, offers nothing twice";

    sides[1]["obstacles"] = {1};
    sides[1]["used"] = server::Json::array();
    // One second later than the former question, so that the game can't take the two for the same.
    sides[1]["shown_at"] = qint64(server->Now()) + 1;
    // -1 means no answer yet, so there is nothing for SEE_ANSWERS to show.
    sides[0]["answer"] = -1;
    Ask();
    EXPECT_EQ(Usable(), "7 9 12") << "another question, which the rival has yet to answer";
    VersusQuestionPanel::ME_ANSWERED_EVENT.Send();
    Run(0.1);
    EXPECT_TRUE(FindAll("IceBooster", answers).isEmpty());
    EXPECT_EQ(Usable(), "");
}

TEST_F(VersusAttackTest, ABoosterWhoseAnswerGotLostStillHelps)
{
    Begin(1, "question")["rounds"][0][0]["sides"][1]["shown_at"] = qint64(server->Now());
    Ask();
    // The server carries out the request and takes the coins, but its answer never reaches the
    // game.
    server->levers.faults.push_back({"vs_use_instant_booster", Levers::Fault::Drop});
    Click(Slot(BoosterType::REMOVE_OPTION));
    ASSERT_TRUE(RunUntil([this] { return server->asked["vs_use_instant_booster"] == 1; }));
    // The slot is disabled with the click, before any answer, so a second click can't pay twice.
    EXPECT_EQ(Usable(), "12");
    ASSERT_NE(app->GetMyUser().coinCount, account.profile["coin"]);
    Run(10);
    EXPECT_TRUE(RunUntil([this] { return app->GetMyUser().coinCount == account.profile["coin"]; })) << "the game knows what the booster has cost";
    ReadDuel();                                 // as the scene does when an answer is missing
    // The effect never arrived, so the booster is offered once more.
    EXPECT_EQ(Usable(), "7 12");
    Click(Slot(BoosterType::REMOVE_OPTION));
    // Here the refusal works like a success: one of the three options disappears, and no more
    // coins are taken.
    ASSERT_TRUE(Arrives("booster_already_used"));
    Run(1);
    const QList<View> options = View(answers).Children();
    EXPECT_EQ(std::count_if(options.begin(), options.end(), [](const View& option) { return option.IsDrawn(); }), 2);
    EXPECT_EQ(app->GetMyUser().coinCount, account.profile["coin"]);
    EXPECT_EQ(Usable(), "12");
}

TEST_F(VersusAttackTest, ARefusedBoosterIsOnlyGoneWhenItWasUsedBefore)
{
    server::Json& duel = Begin(1, "question");
    server::Json& mine = duel["rounds"][0][0]["sides"][1];
    mine["shown_at"] = qint64(server->Now());
    Ask();
    EXPECT_EQ(Usable(), "7 12");
    // Changed on the server alone. The game still believes it has enough coins and sends the
    // request, and the refusal brings the true balance of 3.
    account.profile["coin"] = 3;
    account.profile["gem"] = 0;
    Click(Slot(BoosterType::REMOVE_OPTION));
    ASSERT_TRUE(Arrives("not_enough_coin"));
    EXPECT_EQ(app->GetMyUser().coinCount, 3);
    EXPECT_EQ(Usable(), "12") << "the booster costs more than the player has";

    // A joker can be used several times in a duel, so the list holds its id as often as the
    // catalogue allows.
    mine["used"] = std::vector<int>(server->catalogues->Param("1v1_joker_count"), 12);
    Click(Slot(BoosterType::JOKER));
    ASSERT_TRUE(Arrives("booster_already_used"));
    EXPECT_EQ(Usable(), "");

    app->GetMyUser().coinCount = 900;
    mine["used"] = server::Json::array();
    Ask();
    server->levers.silent = true;
    Click(Slot(BoosterType::REMOVE_OPTION));
    EXPECT_EQ(Usable(), "12");
    // Any other refusal leaves the booster unused, so it is offered again, unlike the one that was
    // used before.
    ReceiveError("vs_use_instant_booster", "not_now");
    EXPECT_EQ(Usable(), "7 12");
    EXPECT_EQ(app->GetMyUser().coinCount, 900) << "this error names no balance";
    Run(11);
    EXPECT_EQ(CountOf(App::ANSWER_MISSING_EVENT), 0);
}
