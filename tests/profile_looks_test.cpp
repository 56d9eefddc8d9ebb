/*
 * Checks the cover, emote and reaction pages of the profile, which share one kind of cell. A page
 * is made from its prefab, filled with a user and read back as one character for each cell, so a
 * whole page compares as a short string. Taps go out as requests to the test server, and its
 * replies change the client's user, but the order of the cells is checked after the page has been
 * filled again. The last tests ask the server directly and take pictures.
 */
#include "core/Constants.h"
#include "fixture/SignedInGame.h"
#include "profile/LookCell.h"
#include "profile/ProfilePanelCoversPage.h"
#include "profile/ProfilePanelEmotesPage.h"
#include "profile/ProfilePanelReactionsPage.h"
#include "protocol/ProfileMessages.h"

class ProfileLooks : public SignedInGame
{
protected:
    void SetUp() override
    {
        SignedInGame::SetUp();
        // Avatar 6 belongs to none of the three pages and must not turn up on them.
        Own({{ItemType::EMOTE_PACK, 3}, {ItemType::COVER_IMAGE, 4}, {ItemType::COVER_IMAGE, 12}, {ItemType::REACTION, 7}, {ItemType::AVATAR, 6}});
    }

    static User& Me() { return App::Instance()->GetMyUser(); }
    // Replaces the whole inventory on both sides. If only one side changed, the page could offer
    // an item that the server then refuses.
    void Own(const QList<InventoryItemData>& items)
    {
        Me().inventory = items;
        account.profile["inventory"] = server::Json::array();
        for (const InventoryItemData& item : items)
            account.profile["inventory"].push_back({{"item_type", int(item.item_type)}, {"item_id", item.item_id}});
    }

    // Makes one of the profile's pages, with its place and size there. A tap on it sends the same requests as in the profile.
    template <class Page>
    static Page* OpenPage(const User& user)
    {
        // The Qt class name is also the name of the prefab, so ProfilePanelCoversPage comes from
        // "Prefabs/Items/ProfilePanelCoversPage". Renaming only one of them breaks this.
        Page* page = BaseTemplateController::FromTemplate<Page>(QString("Prefabs/Items/") + Page::staticMetaObject.className(), BaseLayout::GetSafeArea());
        // The height loses the same 680 that the page is moved down, so its lower edge meets that
        // of the parent.
        page->setSize(page->parentItem()->size() - QSizeF(0, 680));
        page->setY(680);
        // The type of the page picks the overload of Fill. A new kind of page needs one of its
        // own.
        Fill(page, user);
        Run(0.1);
        return page;
    }
    // The covers page gets no callback and sends its request itself, unlike the other two.
    static void Fill(ProfilePanelCoversPage* page, const User& user) { page->SetData(user); }
    static void Fill(ProfilePanelEmotesPage* page, const User& user)
    {
        page->SetData(user, [](int id) {
            ChangeEmotePackRequest request;
            request.id = id;
            BaseLayout::SendWebSocketData(request);
        });
    }
    static void Fill(ProfilePanelReactionsPage* page, const User& user)
    {
        // The first id is the reaction that gives up its place, the second the one that takes it.
        page->SetData(user, [](int fromId, int toId) {
            ChangeReactionRequest request;
            request.from_id = fromId;
            request.to_id = toId;
            BaseLayout::SendWebSocketData(request);
        });
    }

    // A character for each cell: * is in use, ? is asked for, u has the button "use", c the button "change", - has nothing
    static QString States(QQuickItem* page)
    {
        QString states;
        for (const View& cell : Cells(page)) {
            const View mark = cell.Find("badgeActive");
            const bool isAsked = mark.Color() == Constants::BASE_GREEN_COLOR;
            // The mark goes before the buttons: a cell with an active mark is read as * or ?
            // whatever buttons it has.
            states += mark.IsActive() ? isAsked ? "?" : "*" : cell.Find("btnUse").IsActive() ? "u" : cell.Find("btnChange").IsActive() ? "c" : "-";
        }
        return states;
    }
    static QList<View> Cells(QQuickItem* page)
    {
        QList<View> cells;
        for (LookCell* cell : page->findChildren<LookCell*>()) {
            // Destroyed cells can still be among the children for a while after a page is filled
            // again, and would be counted twice. QQuickItem's isVisible is also false when a
            // parent is hidden.
            if (!cell->IsDestroyed() && cell->isVisible())
                cells.append(View(cell));
        }
        return cells;
    }
    static QStringList Titles(QQuickItem* page)
    {
        QStringList titles;
        for (const View& cell : Cells(page))
            titles.append(Label(cell.Find("txtTitle")).Text());
        return titles;
    }
};

// The three pages are open together, which works because cells are searched below the given page
// only.
TEST_F(ProfileLooks, WhatIsInUseComesFirstAndTheRestIsOffered)
{
    CoverImagesData covers;
    const struct { int id; bool isFree; CoverImageType type; } catalogue[] = {
        {1, true, CoverImageType::FREE}, {2, false, CoverImageType::TROPHY_ROAD}, {3, true, CoverImageType::PREMIUM}, {4, false, CoverImageType::TROPHY_ROAD},
        {5, true, CoverImageType::FREE}, {11, false, CoverImageType::PREMIUM}, {12, false, CoverImageType::PREMIUM}};
    for (const auto& [id, isFree, type] : catalogue)
        covers.cover_images.append({.id = id, .title = QString::number(id), .is_free = isFree, .color_code = {}, .second_color_code = {}, .cover_type = type});
    app->SetCoverImagesData(covers);
    User user = Me();
    user.customization.cover_image = 5;
    user.customization.emote_pack = 3;

    auto* page = OpenPage<ProfilePanelCoversPage>(user);
    // Covers 2 and 11 are neither free nor owned and are missing. Cover 5 is in use and leads, the
    // owned premium cover 12 comes before the free 1 and 3, and the owned 4 is last.
    EXPECT_EQ(Titles(page), QStringList({"5", "12", "1", "3", "4"}));
    EXPECT_EQ(States(page), "*uuuu");
    auto* packs = OpenPage<ProfilePanelEmotesPage>(user);
    EXPECT_EQ(Titles(packs), QStringList({"YARAMAZLAR", "YÜZLER"}));
    EXPECT_EQ(States(packs), "*u");
    EXPECT_EQ(States(OpenPage<ProfilePanelReactionsPage>(user)), "ccc--");

    // With another player's uid the same cells are listed and the marks stay, but no button is
    // offered.
    user.uid = "ada";
    Fill(page, user);
    EXPECT_EQ(States(page), "*----");
    Fill(packs, user);
    EXPECT_EQ(States(packs), "*-");
    EXPECT_EQ(States(OpenPage<ProfilePanelReactionsPage>(user)), "***--");
}

TEST_F(ProfileLooks, ATouchChangesTheLookUnlessTheServerRefuses)
{
    // Runs the same steps for two pages. The member pointer tells which field of the customization
    // the reply has to change.
    const auto check = [this](auto* page, const char* request, const char* reply, const int CustomizationData::*id, int expected) {
        const QString before = States(page);
        // The error gets a name of its own, so the wait below can't take another refusal for this
        // one.
        server->levers.faults = {{.name = request, .kind = Levers::Fault::Refuse, .error = std::string(request) + "_refused"}};
        Click(Cells(page)[1]);
        EXPECT_EQ(States(page).first(2), "*?") << request;
        ASSERT_TRUE(Arrives(QByteArray(request) + "_refused"));
        EXPECT_EQ(States(page), before) << request;

        // The refusal must be lifted before the next tap, which has to succeed.
        server->levers.faults.clear();
        Run(0.1);
        Click(Cells(page)[1]);
        Click(Cells(page)[1]);
        ASSERT_TRUE(Arrives(reply));
        // One refused request and one accepted. The second of the two quick taps sent nothing.
        EXPECT_EQ(server->asked[request], 2);
        EXPECT_EQ(Me().customization.*id, expected);
        // The new choice moves to the front and the old one becomes usable, so the string is the
        // same as before although the items have changed places.
        Fill(page, Me());
        EXPECT_EQ(States(page), before);
        View(page).Destroy();
    };
    check(OpenPage<ProfilePanelCoversPage>(Me()), "change_cover", "cover_changed", &CustomizationData::cover_image, 12);
    check(OpenPage<ProfilePanelEmotesPage>(Me()), "change_emote_pack", "emote_pack_changed", &CustomizationData::emote_pack, 3);
}

// A change takes two taps: the first picks the reaction that leaves, the second its replacement.
// Five reactions are available, 1, 2, 3, 4 and 7, and the first three are in use.
TEST_F(ProfileLooks, AReactionMakesRoomForAnother)
{
    auto* page = OpenPage<ProfilePanelReactionsPage>(Me());
    ASSERT_EQ(States(page), "ccc--");
    // The first pass cancels and the second doesn't. The tap in the second pass finds its cell
    // only if cancelling brought the old view back.
    for (const bool isSure : {false, true}) {
        Click(Cells(page)[1]);
        Run(0.1);
        EXPECT_EQ(States(page), "uu");
        if (!isSure)
            Click(View(page).Find("btnCancel"));
    }
    Click(Cells(page)[1]);
    // While the answer is open the other candidate loses its button, and the tap on it below sends
    // nothing.
    EXPECT_EQ(States(page), "-?");
    Click(Cells(page)[0]);
    ASSERT_TRUE(Arrives("reaction_changed"));
    EXPECT_EQ(server->asked["change_reaction"], 1);
    // Reaction 7 takes the place of 2 in the middle. The order of the list is kept.
    EXPECT_EQ(Me().customization.reactions, QList<int>({1, 7, 3}));
    Fill(page, Me());
    EXPECT_EQ(States(page), "ccc--");

    Me().customization.reactions = {1, 2, 3, 4, 7};
    Fill(page, Me());
    EXPECT_EQ(States(page), "*****") << "nothing can be changed without a further reaction to take its place";
}

TEST_F(ProfileLooks, OnlyWhatAPlayerOwnsCanBeUsed)
{
    // Cover 11, pack 4 and reaction 8 are not owned. Reaction 2 is already in use and can't be put
    // in twice, and 4 is not in use, so it has no place to give.
    const struct { const char* request; server::Json data; } cases[] = {
        {"change_cover", {{"id", 11}}}, {"change_emote_pack", {{"id", 4}}}, {"change_reaction", {{"from_id", 1}, {"to_id", 8}}},
        {"change_reaction", {{"from_id", 1}, {"to_id", 2}}}, {"change_reaction", {{"from_id", 4}, {"to_id", 7}}}};
    // A copy from before the requests, to show that a refused one leaves nothing half changed.
    const server::Json before = account.profile["customization"];
    for (const auto& [request, data] : cases)
        EXPECT_ANY_THROW(server->Ask(account, request, data)) << request << data;
    EXPECT_EQ(account.profile["customization"], before);
}

TEST_F(ProfileLooks, Look)
{
    ASSERT_TRUE(LoadBundles());
    Own({{ItemType::EMOTE_PACK, 2}, {ItemType::EMOTE_PACK, 4}, {ItemType::COVER_IMAGE, 4}, {ItemType::COVER_IMAGE, 7}, {ItemType::COVER_IMAGE, 12}, {ItemType::COVER_IMAGE, 13},
         {ItemType::REACTION, 5}, {ItemType::REACTION, 7}, {ItemType::REACTION, 9}, {ItemType::REACTION, 10}});
    // Just some of the owned items get a dot, so that cells with and without it are in one
    // picture.
    app->SetDots(PreferenceKey::DOT_ACTIVE_COVERS, {13, 7});
    app->SetDots(PreferenceKey::DOT_ACTIVE_EMOTES, {4});
    app->SetDots(PreferenceKey::DOT_ACTIVE_REACTIONS, {9});
    // The type_identity argument carries the page type, so the lambda can be called without naming
    // its template parameter.
    const auto show = [this]<class Page>(const char* name, std::type_identity<Page>, const char* uid, int pressed = -1) {
        User user = Me();
        user.uid = uid;
        PictureInBothLanguages(QString("looks_%1_%2").arg(name, uid), [&] {
            // The catalogues hold texts, so they are loaded again in the current language before
            // the page reads them.
            LoadCatalogues(LocalizationManager::GetLanguageCode().toStdString());
            auto* page = OpenPage<Page>(user);
            if (pressed >= 0)
                Click(Cells(page)[pressed]);
            Run(0.3);
        });
    };
    for (const char* uid : {"me", "ada"}) {
        // On another player's page there is nothing to choose, so no cell is pressed there.
        const int pressed = uid == QString("me") ? 2 : -1;
        show("covers", std::type_identity<ProfilePanelCoversPage>(), uid, pressed);
        show("emotes", std::type_identity<ProfilePanelEmotesPage>(), uid, pressed);
        show("reactions", std::type_identity<ProfilePanelReactionsPage>(), uid);
    }
    // Pressing the first reaction opens the choice of its replacement, the second view of this
    // page.
    show("reactions_change", std::type_identity<ProfilePanelReactionsPage>(), "me", 0);
}
