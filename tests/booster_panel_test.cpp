// Boosters that are for sale between two questions and in duels, and how they are thrown.
#include "boosters/AutoBoosterLayout.h"
#include "boosters/BoosterLayout.h"
#include "boosters/BoosterPanel.h"
#include "boosters/BoosterPlayersLayout.h"
#include "boosters/BoosterSlotsLayout.h"
#include "boosters/VersusAutoBoosterLayout.h"
#include "boosters/VersusBoosterLayout.h"
#include "engine/Stage.h"
#include "fixture/SampleMatch.h"
#include "fixture/SignedInGame.h"
#include "match/GameSceneController.h"
#include "unshown/ResetBoosterSlotItem.h"

// Drives a booster panel that stands on the screen without the game scene, and checks what it
// sells, at which price, and whom a booster reaches. As there is no scene to do it, Open and
// NextPhase call the panel's methods themselves, and in order: the state of the game is set first,
// then SetData, then the Prepare method. Used and ReceiveError play the server's answers, while
// Asked counts the requests that the taps have caused. The last tests build the parts of duels and
// a reel without this panel.
class BoosterPanelTest : public SignedInGame
{
protected:
    void SetUp() override
    {
        SignedInGame::SetUp();
        server->levers.silent = true;
        User& user = app->GetMyUser();
        user.bestTrophyCount = 500;
        user.trophyRoadId = 11;         // win-win, shake and flower are still locked
        user.totalMatchCount = 9;
        // Equal to the balance that Used reports unless told otherwise, so a rival's booster
        // leaves the player's money as it was.
        user.coinCount = 860;
        user.gemCount = 345;
    }

    // The player is second in the ranking.
    void Open(int playerCount)
    {
        const auto match = MakeMatch(playerCount, 440);
        match->boostTime = 15;
        app->SetMatchData(match);
        panel = qobject_cast<BoosterPanel*>(Stage::Instantiate("Prefabs/Panels/BoosterPanel", BaseLayout::GetSafeArea().Item()));
        panel->SetData();
        panel->PrepareForNewGame();
        NextPhase();
    }
    void NextPhase()
    {
        Receive("next_state", R"({"game_status": "booster", "status": "inplay", "next_question_id": 4})");
        // The message above carries no time, so the state is copied, stamped with the server's
        // present time and set back before the panel reads it. The 15 seconds of the phase thus
        // count from now.
        GameStateData phase = *app->GetGameStateData();
        phase.updatedTime = int(app->GetServerTime());
        app->SetGameStateData(phase);
        panel->SetData();
        panel->PrepareForNextBoosterSelection();
        Run(0.1);
    }
    void Used(const char* by, const char* on, const BoosterType& booster, int coins = 860)
    {
        Receive("booster_used", QString(R"({"uid": "%1", "to": "%2", "b_id": %3, "coin": %4, "gem": 345})").arg(by, on).arg(booster.GetId()).arg(coins).toUtf8());
    }

    View Slot(const BoosterType& booster)
    {
        return View(Widget<BoosterSlotsLayout>(Find("mSlots"))->GetBoosterLayout(booster.GetId()));
    }
    BoosterSlotLayout::Look LookOf(const BoosterType& booster) { return BoosterSlotLayout::Look(Slot(booster).Item()->property("look").toInt()); }
    View Card(const char* uid) { return View(Widget<BoosterPlayersLayout>(Find("mPlayers"))->GetPlayerLayout(uid)); }
    View Find(const char* name) { return View(panel).Find(name); }
    // How often the game has asked to use a booster, once the last request had time to arrive.
    int Asked() { Run(0.1); return RunUntil([] { return false; }, 0.2), server->asked["use_booster"]; }

    QPointer<BoosterPanel> panel;
};

TEST_F(BoosterPanelTest, Look)
{
    ASSERT_TRUE(LoadBundles());
    for (const QSize size : {QSize(1080, 1920), QSize(978, 2120), QSize(1115, 1860)}) {
        Stage::Window()->resize(size);
        Run(0.1);
        for (const int playerCount : {5, 10}) {
            const QString name = QString("booster_%1_%2").arg(playerCount).arg(size.width());
            PictureInBothLanguages(name, [&] {
                LoadCatalogues(LocalizationManager::GetLanguageCode() == "TR" ? "TR" : "US");
                Open(playerCount);
                Used("rival0", "rival0", BoosterType::DOUBLE_POINT);
                Used("rival2", "me", BoosterType::ICE);
                Used("rival2", "me", BoosterType::BOMB);
                Used("rival0", "rival3", BoosterType::MUD);
                Run(2);
            });
            PictureInBothLanguages(name + "_target", [&] {
                Open(playerCount);
                Run(0.5);
                Click(Slot(BoosterType::MUD));
                Run(1);
            });
        }
    }
}

TEST_F(BoosterPanelTest, CardsAndWhatIsChosenFollowTheWindow)
{
    const struct { const char* name; QSize before, after; int players; } cases[] = {
        {"narrower", {720, 960}, {540, 960}, 5}, {"lower, with the slots at its lower edge", {432, 1100}, {432, 960}, 10}};
    for (const auto& c : cases) {
        Stage::Window()->resize(c.before);
        Run(0.1);
        Open(c.players);
        // The slot is chosen before the window changes, so its place and that of the large icon
        // belong to the old size and have to be found again.
        Click(Slot(BoosterType::BOMB));
        Run(0.5);
        Stage::Window()->resize(c.after);
        Run(0.5);
        for (const char* uid : {"rival0", "rival4"})
            EXPECT_TRUE(View(panel).WorldRect().contains(Card(uid).WorldRect())) << c.name << uid;
        EXPECT_TRUE(View(panel).WorldRect().contains(Slot(BoosterType::BOMB).WorldRect())) << c.name;
        EXPECT_NEAR(Slot(BoosterType::BOMB).WorldPosition().y(), Slot(BoosterType::ICE).WorldPosition().y(), 1) << c.name << ", the slot stays beside its neighbours";
        const QPointF way = Find("BoosterThrowingAnimation").WorldPosition() - Find("myBoosterAnimMidTarget").WorldPosition();
        EXPECT_LT(way.manhattanLength(), 1) << c.name << ", the large icon follows, too";
        View(panel).Destroy();
    }
}

TEST_F(BoosterPanelTest, AnObstacleIsThrownAtWhomThePlayerTaps)
{
    Open(4);
    // The first obstacle costs 40, so the server reports 860 - 40 = 820 coins, and the next one
    // costs 60. The double point has a price of its own, also 60, which leaves 820 - 60 = 760
    // after it.
    const int price = 40, next = 60;
    Click(Slot(BoosterType::ICE));
    Run(0.5);
    EXPECT_EQ(LookOf(BoosterType::ICE), BoosterSlotLayout::SELECTED);
    EXPECT_TRUE(Find("mFade").IsActive());
    Click(Card("me"));
    EXPECT_EQ(Asked(), 0) << "the player can't throw an obstacle at himself";
    Click(Card("rival2"));
    // The count runs on through the whole test, so the same 1 further down means that nothing new
    // was sent.
    EXPECT_EQ(Asked(), 1);
    EXPECT_FALSE(Find("mFade").IsActive());
    Click(Slot(BoosterType::ICE));
    Click(Card("rival3"));
    EXPECT_EQ(Asked(), 1) << "the server has not answered yet";

    // The server's answer ends the wait: it brings the new balance, raises the prices and lets the
    // next booster be thrown. The icon has 1.2 seconds to fly and vanish.
    Used("me", "rival2", BoosterType::ICE, 860 - price);
    Run(1.2);
    EXPECT_EQ(Image(Card("rival2").Find("imgNegativeBooster")).GetSprite(), app->GetBoosterSprite(BoosterType::ICE.GetId()));
    EXPECT_EQ(Label(Find("txtCoinCount")).Text(), "820");
    EXPECT_EQ(Widget<BoosterLayout>(Slot(BoosterType::MUD))->GetPrice().amount, next) << "the other obstacles get dearer, too";
    EXPECT_EQ(Widget<BoosterLayout>(Slot(BoosterType::DOUBLE_POINT))->GetPrice().amount, 60);
    EXPECT_TRUE(View(panel).Find("BoosterThrowingAnimation").IsNull());
    Click(Slot(BoosterType::DOUBLE_POINT));
    EXPECT_EQ(Asked(), 2) << "a booster for oneself needs no target";
    Used("me", "me", BoosterType::DOUBLE_POINT, 760);
    Run(1.5);
    Click(Slot(BoosterType::ICE));
    EXPECT_FALSE(Find("mFade").IsActive()) << "only two boosters can be used in a phase";
}

TEST_F(BoosterPanelTest, WhatTheServerRefusesCanBeTriedAgain)
{
    Open(2);
    Click(Slot(BoosterType::MUD));
    EXPECT_EQ(Asked(), 1) << "the only rival is the target without a tap";
    ReceiveError("use_booster", "not_now");
    Run(0.1);
    EXPECT_TRUE(View(panel).Find("BoosterThrowingAnimation").IsNull());
    EXPECT_EQ(LookOf(BoosterType::MUD), BoosterSlotLayout::THROWN);
    Click(Slot(BoosterType::MUD));
    EXPECT_EQ(Asked(), 2);
    ReceiveError("use_booster", "not_now");

    // Starts at 3 because two requests were counted above. The refusal at the end of each round
    // frees the quick attack for the next; without it the following taps would meet a request that
    // is still open.
    for (int times = 3; times < 5; ++times) {
        Click(Find("btnThis"));
        Click(Find("btnThis"));
        EXPECT_EQ(Asked(), times) << "two quick taps on the quick attack throw once";
        ReceiveError("use_booster", "not_now");
    }
}

TEST_F(BoosterPanelTest, TheNextQuestionEndsWhateverWasBegun)
{
    Open(4);
    Click(Slot(BoosterType::MUD));
    Run(0.5);
    GameSceneController::QUESTION_PANEL_OPENING_EVENT.Send();
    // Longer than the 15 seconds of the phase, so a countdown that went on would have sent its
    // event by now.
    Run(20);
    EXPECT_FALSE(Find("mFade").IsActive());
    EXPECT_TRUE(View(panel).Find("BoosterThrowingAnimation").IsNull());
    EXPECT_EQ(CountOf(BoosterPanel::BOOSTER_SELECTION_TIME_IS_OVER_EVENT), 0) << "the countdown has stopped";
    const int unused = app->GetNotUsedBoosterCount();
    GameSceneController::QUESTION_PANEL_OPENING_EVENT.Send();
    Run(2);
    EXPECT_EQ(app->GetNotUsedBoosterCount(), unused) << "nobody could use anything in a phase that didn't open";
    // This hit comes before the new phase and is forgotten with the old one, while the ice that
    // follows next_state has to survive the second preparation of the panel. Hence one used
    // booster, the ice on the player's card, and a 1 for rival0, whose card counts what he threw,
    // not what hit him.
    Used("rival0", "me", BoosterType::MUD);
    NextPhase();
    Used("rival0", "me", BoosterType::ICE);         // arrives while the answers are still revealed
    panel->PrepareForNextBoosterSelection();
    Run(2);
    const View card = Card("me");
    EXPECT_EQ(Image(card.Find("imgNegativeBooster")).GetSprite(), app->GetBoosterSprite(BoosterType::ICE.GetId()));
    EXPECT_EQ(panel->usedBoosters.size(), 1);
    EXPECT_EQ(Label(Card("rival0").Find("txtSelectedBoostersLength")).Text(), "1");
    EXPECT_EQ(Label(card.Find("txtSelectedBoostersLength")).Text(), "");
    Run(20);
    EXPECT_EQ(CountOf(BoosterPanel::BOOSTER_SELECTION_TIME_IS_OVER_EVENT), 1);
}

TEST_F(BoosterPanelTest, ComingBackCountsWhatWasBoughtAndThrown)
{
    Open(4);
    Player& me = *app->GetMatchData()->GetMyPlayer();
    // Three obstacles are already paid for, so the next costs 130 instead of the first price of
    // 40. The double point stays at 60, since the number of obstacles doesn't touch its price.
    me.used_boosters_by_type.obstacle = 3;
    me.effected_boosters.resize(1);                 // an obstacle may also be in this list, not in effected_obstacles
    me.effected_boosters[0].uid = "rival0";
    me.effected_boosters[0].b_id = BoosterType::MUD.GetId();
    panel->SetData();
    panel->PrepareForReconnection();
    Run(0.5);
    EXPECT_EQ(Widget<BoosterLayout>(Slot(BoosterType::ICE))->GetPrice().amount, 130);
    EXPECT_EQ(Widget<BoosterLayout>(Slot(BoosterType::DOUBLE_POINT))->GetPrice().amount, 60);
    EXPECT_EQ(Image(Card("me").Find("imgNegativeBooster")).GetSprite(), app->GetBoosterSprite(BoosterType::MUD.GetId()));
    EXPECT_EQ(Label(Card("rival0").Find("txtSelectedBoostersLength")).Text(), "1");

    // Now the return falls into a question. The throw in the player's list counts as 1 and the one
    // reported next makes it 2, before next_state has opened the phase.
    GameStateData question = *app->GetGameStateData();
    question.gameState = GameState::QUESTION;
    app->SetGameStateData(question);
    panel->SetData();
    panel->PrepareForReconnection();
    Used("rival0", "rival2", BoosterType::ICE);
    EXPECT_EQ(Label(Card("rival0").Find("txtSelectedBoostersLength")).Text(), "2") << "the card shows the number, though the phase has not begun yet";
    NextPhase();
    EXPECT_EQ(Widget<BoosterLayout>(Slot(BoosterType::ICE))->GetPrice().amount, 130) << "after a return during a question the price stays, too";
}

TEST_F(BoosterPanelTest, TheQuickAttackLooksForItsTargetUpwardsFirst)
{
    Open(4);
    const auto target = [] { return AutoBoosterLayout::GetAvailablePlayerId(); };
    auto& players = app->GetMatchData()->players;
    // The scores are exchanged but the list keeps its order. By score the ranking is rival0,
    // rival2, the player, rival3, so the search goes up to rival2 and rival0 and then down to
    // rival3.
    std::swap(players[1].score, players[2].score);      // the player is now third of four
    for (const char* next : {"rival2", "rival0", "rival3", ""}) {
        EXPECT_EQ(target(), next);
        if (Player* hit = app->GetMatchData()->GetPlayer(next)) {
            // Two obstacles are as many as a player can take, so the target just found is passed
            // over in the next round.
            for (int i = 0; i < 2; ++i)
                hit->effected_obstacles.append({"x", BoosterType::ICE.GetId(), 0, {}});
        }
    }

    // The change is made in a copy, which has to be set again, and the panel prepared again,
    // before it takes effect. An obstacle without a cost is one that isn't for sale.
    BoostersData boosters = app->GetBoostersData();
    for (BoosterData& booster : boosters.boosters) {
        if (booster.GetBoosterType().IsObstacle())
            booster.cost.clear();
    }
    app->SetBoostersData(boosters);
    panel->PrepareForNextBoosterSelection();
    EXPECT_FALSE(Find("btnThis").IsActive()) << "nothing to throw is for sale";
    EXPECT_FALSE(Slot(BoosterType::ICE).IsActive());
}

TEST_F(BoosterPanelTest, DuelsPayFromASimulatedBalance)
{
    const BoosterData ice = *app->GetBoostersData().GetBooster(BoosterType::ICE.GetId());
    const int rate = app->GetParams().gem_coin_conversion_rate;         // a gem stands for 40 coins, which is also the first price
    // In the second row 30 of the 40 coins are missing. One gem brings 40, and 10 + 40 - 40 leaves
    // the 10 coins there were, so the coins spent are 40 - rate = 0 and the gems 1.
    const struct { const char* name; int coins, gems, spentCoins, spentGems; bool isUsable; } cases[] = {
        {"coins", 100, 5, 40, 0, true}, {"gems for missing coins, with change", 10, 5, 40 - rate, 1, true}, {"neither", 10, 0, 0, 0, false}};
    for (const auto& c : cases) {
        auto* slot = BaseLayout::FromTemplate<VersusBoosterLayout>("Prefabs/Items/VersusBoosterLayout", BaseLayout::GetSafeArea());
        int spentCoins = 0, spentGems = 0;
        slot->SetData(c.coins, c.gems, ice, [&](int coins, int gems) { spentCoins = coins; spentGems = gems; });
        EXPECT_EQ(slot->IsCanUse(), c.isUsable) << c.name;
        if (!c.isUsable)
            continue;
        slot->OnBoughtBooster(ice.id);
        EXPECT_EQ(spentCoins, c.spentCoins) << c.name;
        EXPECT_EQ(spentGems, c.spentGems) << c.name;
        EXPECT_EQ(slot->GetSimulatedCoinCount(), c.coins - c.spentCoins);
    }
}

TEST_F(BoosterPanelTest, DuelsLook)
{
    PictureInBothLanguages("booster_duel", [this] {
        const View page = Make("Flow { x: 10; y: 300; width: 960; spacing: 8 }", BaseLayout::GetSafeArea());
        QList<BoosterSlotLayout*> slotLayouts;
        for (const BoosterType& booster : BoosterType::GetAllObstacles()) {
            auto* slot = BaseLayout::FromTemplate<VersusBoosterLayout>("Prefabs/Items/VersusBoosterLayout", page);
            // The second slot gets no coins and no gems, so the picture shows one that can't be
            // paid for beside those that have 500 coins.
            slot->SetData(slotLayouts.size() == 1 ? 0 : 500, 0, *app->GetBoostersData().GetBooster(booster.GetId()), {});
            slotLayouts.append(slot);
        }
        BaseLayout::FromTemplate<VersusAutoBoosterLayout>("Prefabs/Items/VersusAutoBoosterLayout", page)->SetData({slotLayouts[0]});
        Run(0.5);
    });
}

TEST_F(BoosterPanelTest, TheReelStopsAtItsTarget)
{
    BoostersData boosters = app->GetBoostersData();
    for (BoosterData& booster : boosters.boosters)
        booster.is_free = booster.id <= 5;
    app->SetBoostersData(boosters);
    for (const bool isSkipped : {false, true}) {
        ResetBoosterSlotItem* reel = ResetBoosterSlotItem::Create(BaseLayout::GetSafeArea());
        bool isOver = false;
        reel->SetData(1, app->GetIdleBoosterSprites(), app->GetGreyBoosterSprites(), [&] { isOver = true; });
        Picture("reel");
        reel->StartAnimation(0.1);
        Run(20);
        EXPECT_FALSE(isOver) << "the reel turns until it has a target";
        reel->SetTarget(4);
        reel->SkipAnimation(isSkipped);
        // A skipped reel has to be at its target within half a second; the other gets 6 seconds to
        // run down.
        Run(isSkipped ? 0.5 : 6);
        EXPECT_TRUE(isOver);
        QStringList shown;
        for (const View& image : View(reel).Children()) {
            // An image less than 1 away from height 0 is one that the reel has stopped at. All of
            // them are collected, so the comparison with a list of one also fails if two stand
            // there, or none.
            if (qAbs(image.LocalPosition().y()) < 1 && image.Item()->objectName() == "images")
                shown.append(Image(image).GetSprite().Name());
        }
        // Target 4 is found at index 3, as targets count from 1 and the list from 0.
        EXPECT_EQ(shown, QStringList(app->GetGreyBoosterSprites()[3].Name()));
        View(reel).Destroy();
    }
}
