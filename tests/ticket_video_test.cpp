/*
 * Tests the popup that pays tickets for a watched video, up to the moment the client's count
 * agrees with the server's. The order is fixed: the video ends, the server draws an amount, the
 * player taps one of three cards, and btnClaim collects the tickets. The fixture plays both sides,
 * as ads.End finishes the video and account.profile holds what the server believes. Some tests cut
 * this path short and expect either the same payment or a popup that can be left.
 */
#include "economy/TicketRefillPopup.h"
#include "economy/TicketVideoPopup.h"
#include "engine/Stage.h"
#include "fixture/SignedInGame.h"
#include "mainscene/MainSceneController.h"

// A video brings one, two or three tickets. Three videos a day can be watched.
class TicketVideo : public SignedInGame
{
protected:
    void SetUp() override
    {
        SignedInGame::SetUp();
        server->accounts->Refresh(account);
        ads.isReady = true;
        SetUsed(0);
    }
    void SetUsed(int videos)
    {
        // Writes the server's account and the client's copy together, so that the two don't
        // disagree. TellMyUser then brings the change to popups that are already open, on which
        // the shop test relies.
        account.profile["video_ticket_reward_count"] = app->GetMyUser().video_ticket_reward_count = videos;
        app->TellMyUser(true);
    }
    View OpenAndWatch()
    {
        // Each call uses up one of the three videos of the day, so the count goes back to zero
        // first; Look comes here more than three times.
        SetUsed(0);
        const View popup = Open<TicketVideoPopup>();
        Watch(popup);
        EXPECT_TRUE(Arrives("video_ticket_rewarded"));
        Run(4);
        return popup;
    }
    void Watch(const View& popup, AdResult result = AdResult::WATCHED)
    {
        messages.clear();
        Click(popup.Find("btnWatch"));
        ads.End(result);
    }
    static QList<View> Cards(const View& popup)
    {
        QList<View> cards;
        for (const View& slot : popup.Find("cardsContainer").Children()) {
            if (slot.IsActive())
                cards.append(slot.Find("mRewardCard"));
        }
        return cards;
    }
    static int AmountOn(const View& card) { return Label(card.Find("txtRewAmount")).Text().toInt(); }
    bool TicketsCome(int before)
    {
        // Before the payment both sides already agree, so equality alone would pass at once; the
        // client's count must also have grown.
        return RunUntil([&] { return app->GetMyUser().ticketCount > before && app->GetMyUser().ticketCount == account.profile["ticket"].get<int>(); });
    }
};

TEST_F(TicketVideo, Look)
{
    for (const QSize size : {QSize(1080, 1920), QSize(978, 2120), QSize(1115, 1860)}) {
        Stage::Window()->resize(size);
        Run(0.1);
        const QString name = QString("ticket_%1_").arg(size.width());
        SetUsed(0);
        PictureInBothLanguages(name + "refill", [] { Open<TicketRefillPopup>(); });
        PictureInBothLanguages(name + "offer", [] { Open<TicketVideoPopup>(); Run(1.5); });
        PictureInBothLanguages(name + "pick", [this] { OpenAndWatch(); });
        PictureInBothLanguages(name + "picked", [this] {
            const View popup = OpenAndWatch();
            Click(Cards(popup)[1]);
            Run(1);
            Picture(QString("ticket_%1_tapped").arg(Stage::Window()->width()));
            Click(popup.Find("btnClaim"));
            Run(1);
        });
        SetUsed(3);
        PictureInBothLanguages(name + "refill_shop", [] { Open<TicketRefillPopup>(); });
    }
}

TEST_F(TicketVideo, TheTappedCardIsTheOneThatWasDrawn)
{
    for (int tapped = 0; tapped < 3; ++tapped) {
        const int tickets = app->GetMyUser().ticketCount;
        const View popup = Open<TicketVideoPopup>();
        // The rounds share one day, so tapped is also the number of videos used: the label goes 3,
        // 2, 1.
        EXPECT_EQ(Label(popup.Find("txtUsage")).Text().toInt(), 3 - tapped);
        Watch(popup, AdResult::CLOSED_EARLY);
        Run(1);
        EXPECT_EQ(server->asked["get_video_ticket_reward"], tapped) << "nothing for half a video";
        Watch(popup);
        ASSERT_TRUE(Arrives("video_ticket_rewarded"));
        Run(1);
        PressBackKey();
        Run(3);
        ASSERT_FALSE(popup.IsNull()) << "the popup stays while there is a card to pick";
        const QList<View> cards = Cards(popup);
        Click(cards[tapped]);
        // The neighbour wraps round, so after card 2 comes card 0. It must stay face down, as the
        // first tap has made the choice.
        Click(cards[(tapped + 1) % 3]);
        Run(1);
        const int drawn = account.profile["ticket_card"]["reward"]["amount"].get<int>();
        // The amount was drawn before the tap, so whichever card is tapped has to show it.
        EXPECT_EQ(AmountOn(cards[tapped]), drawn);
        EXPECT_FALSE(cards[(tapped + 1) % 3].Find("frontFaceContainer").IsActive()) << "only one card can be turned";
        Click(popup.Find("btnClaim"));
        Run(1);
        int sum = 0;
        for (const View& card : cards) {
            EXPECT_TRUE(card.Find("frontFaceContainer").IsActive());
            sum += AmountOn(card);
        }
        EXPECT_EQ(sum, 1 + 2 + 3);
        ASSERT_TRUE(Arrives("video_ticket_reward_claimed"));
        EXPECT_EQ(app->GetMyUser().ticketCount, tickets + drawn);
        Run(1);
        EXPECT_TRUE(popup.IsNull());
        EXPECT_EQ(server->asked["claim_video_ticket_reward"], tapped + 1);
    }
}

TEST_F(TicketVideo, WhatWasWatchedIsPaidHoweverThePopupEnds)
{
    // isConnected tells whether the video ends online, and isDrawn whether the amount has arrived
    // when the popup goes. The three rows use up the three videos of the day; another row would
    // need SetUsed(0) first.
    const struct { const char* when; bool isConnected, isDrawn; } cases[] = {
        {"waiting", true, false}, {"without a connection", false, false}, {"before the pick", true, true}};
    for (const auto& c : cases) {
        const int tickets = app->GetMyUser().ticketCount;
        const View popup = Open<TicketVideoPopup>();
        if (!c.isConnected) {
            Click(popup.Find("btnWatch"));
            server->CloseSockets("me");
            // The video has to end after the loss is noticed, so Watch, which ends it at once,
            // can't be used here.
            ASSERT_TRUE(RunUntil([this] { return app->GetConnection().GetState() == Connection::LOST; }));
            ads.End(AdResult::WATCHED);
        } else {
            Watch(popup);
            if (c.isDrawn) {
                ASSERT_TRUE(Arrives("video_ticket_rewarded"));
            }
        }
        popup.Destroy();            // as when the scene changes
        EXPECT_TRUE(TicketsCome(tickets)) << c.when;
        Run(1);
    }
}

TEST_F(TicketVideo, AServerThatDoesNotDrawLetsThePlayerGo)
{
    server->levers.silent = true;
    View popup = Open<TicketVideoPopup>();
    Watch(popup);
    Run(1);
    PressBackKey();
    Run(0.5);
    EXPECT_FALSE(popup.IsNull());
    // One second after the video the back key was still ignored, because the draw might yet come.
    // After ten more seconds without an answer the player may leave.
    Run(10);
    PressBackKey();
    Run(0.5);
    EXPECT_TRUE(popup.IsNull());
    server->levers.silent = false;

    popup = Open<TicketVideoPopup>();
    server->levers.faults = {{.name = "get_video_ticket_reward", .kind = Levers::Fault::Refuse}};
    Watch(popup);
    ASSERT_TRUE(Arrives("refused"));
    Run(0.5);
    EXPECT_TRUE(popup.IsNull());
    Picture("ticket_refused");
}

TEST_F(TicketVideo, WhoHasWatchedAllIsSentToTheShop)
{
    const View popup = Open<TicketRefillPopup>();
    EXPECT_EQ(Label(popup.Find("txtWatchDesc")).Text(), "Video izle, 1–3 bilet kazan");
    Click(popup.Find("btnWatch"));
    Run(0.6);
    EXPECT_FALSE(BaseLayout::GetSafeArea().Find("TicketVideoPopup").IsNull());
    PressBackKey();
    Run(0.6);
    SetUsed(3);
    Run(0.1);
    EXPECT_FALSE(popup.Find("watchContainer").IsActive());
    Click(popup.Find("btnBuy"));
    // value(0) gives an empty value if no event was heard, so the check then fails instead of
    // reading past the end of the list.
    EXPECT_EQ(Heard(MainSceneController::GO_TO_SHOP_EVENT).value(0).value<std::optional<CurrencyType>>(), CurrencyType::TICKET);
    Run(0.6);
    EXPECT_TRUE(popup.IsNull());
}
