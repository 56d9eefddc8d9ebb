#include "engine/Picture.h"
#include "content/AssetBundleManager.h"
#include "content/RemotePictures.h"
#include "engine/Stage.h"
#include "fixture/FullDisk.h"
#include "fixture/SignedInGame.h"
#include "ui/AvatarView.h"
#include "ui/BigImageLayout.h"
#include "ui/MovingPicture.h"
#include <QBuffer>
#include <QCborArray>
#include <QCborMap>
#include <QLoggingCategory>
#include <QTcpServer>
#include <QTemporaryFile>

namespace {
const int PART = AssetBundleManager::ASSET_BUNDLE_TYPE_PART_COMPLETE_EVENT;
const int FAILED = AssetBundleManager::ASSET_BUNDLE_FAILED_EVENT;
// Spelled as levers.missingBundles takes them. Each bundle that arrives gives one part event, so 7
// means a full load and 6 a load with one failure.
const std::vector<std::string> ALL_KINDS{"avatars", "covers", "category_icons", "emotes", "reactions", "offers", "promos"};
}

// ---- Bundles

class BundleTest : public SignedInGame
{
protected:
    // Edits the parameters as plain text: each match of from is replaced, quotes and braces
    // included, and a text that does not occur changes nothing. The version goes up by one either
    // way.
    void ChangeParams(const QString& from, const QString& to)
    {
        const ParamsData& params = app->GetParamsData();
        app->SetParamsData({QString(params.params).replace(from, to), params.version + 1});
    }
};

TEST_F(BundleTest, AVersionIsDownloadedOnce)
{
    int completed = 0;
    AssetBundleManager::Instance()->SetListener([&] { ++completed; });
    EXPECT_TRUE(LoadBundles());
    EXPECT_EQ(CountOf(PART), 7);
    EXPECT_EQ(events.last().second.value(0), 7);
    EXPECT_EQ(completed, 1);

    AssetBundleManager::Destroy(false);             // as at the next start of the game
    // With every kind missing on the server, a second successful load can only come from what the
    // first one kept. The count of completed stays at 1 because the listener was set on the
    // manager destroyed above.
    server->levers.missingBundles = ALL_KINDS;
    EXPECT_TRUE(LoadBundles());
    // A missing avatar is answered with a sprite of 1 by 1, so another width shows that avatar 1
    // comes from its bundle.
    EXPECT_FALSE(app->GetAvatarSprite(1).Size().width() == 1);
    EXPECT_EQ(CountOf(FAILED), 0);
    EXPECT_EQ(completed, 1);
}

TEST_F(BundleTest, AMissingBundleIsTriedAgainAndThenReported)
{
    int completed = 0;
    AssetBundleManager::Instance()->SetListener([&] { ++completed; });
    server->levers.missingBundles = {"covers"};
    AssetBundleManager::Instance()->LoadAllAssetBundles();
    EXPECT_TRUE(RunUntil([&] { return CountOf(FAILED) > 0; }));
    EXPECT_FALSE(AssetBundleManager::Instance()->IsAllBundleLoaded());
    EXPECT_EQ(CountOf(PART), 6) << "the failed bundle is not counted";

    server->levers.missingBundles = {};
    // Both loads are counted together: 6 parts from the first and 1 from this one make 7, where
    // fetching the whole set again would give 13. The listener fires for the first time here.
    EXPECT_TRUE(LoadBundles());
    EXPECT_EQ(CountOf(PART), 7) << "only the missing bundle is loaded";
    EXPECT_EQ(CountOf(FAILED), 1);
    EXPECT_EQ(completed, 1);
}

// Clears the bundles 0.1 seconds into a load whose answer for covers is held back for 1.2 seconds,
// then loads again. The late answer falls into the second load, which must not take it for its
// own.
TEST_F(BundleTest, TheAnswerToADroppedDownloadDoesNotDisturbTheNext)
{
    const QString country = LocalizationManager::GetLanguageCode();
    const AssetBundleType& covers = AssetBundleType::COVERS;
    const QUrl address(AssetBundleManager::GetRemotePath(covers, country, AssetBundleManager::GetBundleVersion(covers, country)));
    server->levers.missingBundles = {"covers"};
    server->levers.faults = {{.name = address.path().mid(1).toStdString(), .kind = Levers::Fault::Delay, .seconds = 1.2}};
    AssetBundleManager::Instance()->LoadAllAssetBundles();
    Run(0.1);
    AssetBundleManager::Instance()->UnloadAndClearAllBundles();
    AssetBundleManager::Instance()->LoadAllAssetBundles();
    EXPECT_TRUE(RunUntil([&] { return CountOf(FAILED) > 0; }));
    // Leaves time for the held back answer to come in. If the dropped download still reported its
    // end, there would be a second failure event.
    Run(5);
    EXPECT_EQ(CountOf(FAILED), 1);
}

TEST_F(BundleTest, AKindWithoutAVersionIsReported)
{
    ChangeParams("\"covers\"", "\"other\"");
    AssetBundleManager::Instance()->LoadAllAssetBundles();
    EXPECT_TRUE(RunUntil([&] { return CountOf(FAILED) > 0; }));
    EXPECT_EQ(CountOf(PART), 6);
}

TEST_F(BundleTest, TheOldContentStaysWhileTheNewOneCannotBeHad)
{
    ASSERT_TRUE(LoadBundles());
    const Sprite cover = app->GetCoverSprite(2);
    // Puts a zero on both sides of the version in the name pattern, so covers_3 would become
    // covers_030, which cannot be had. With the old content still in place, no failure is
    // reported.
    ChangeParams("{TYPE}_{VERSION}", "{TYPE}_0{VERSION}0");
    AssetBundleManager::Instance()->LoadAllAssetBundles();
    Run(8);
    EXPECT_EQ(app->GetCoverSprite(2), cover);
    EXPECT_TRUE(AssetBundleManager::Instance()->IsAllBundleLoaded());
    EXPECT_EQ(CountOf(FAILED), 0);
}

TEST_F(BundleTest, ALanguageChosenOnTheWayWins)
{
    AssetBundleManager::Instance()->LoadAllAssetBundles();
    // The language changes while the first load is on its way. What that load brings must not be
    // recorded: the versions kept for TR stay empty.
    SetLanguage("US");
    EXPECT_TRUE(RunUntil([] { return AssetBundleManager::Instance()->IsAllBundleLoaded(); }));
    EXPECT_TRUE(PreferenceHelper::GetString(PreferenceKey::BUNDLE_VERSIONS_TR).isEmpty());
    EXPECT_TRUE(PreferenceHelper::GetString(PreferenceKey::BUNDLE_VERSIONS_US).contains("reactions"));
}

TEST(ContentBundle, AFileThatDoesNotFitIsRefusedAsAWhole)
{
    const auto png = [](QSize size) {
        QImage image(size, QImage::Format_ARGB32);
        image.fill(Qt::red);
        QBuffer buffer;
        image.save(&buffer, "PNG");
        return buffer.data();
    };
    const QCborMap layer{{"picture", "dot"}, {"place", QCborArray{50, 50}}, {"size", QCborArray{20, 20}}, {"motion", "float"}, {"time", 2}, {"amount", 5}};
    // Builds a view of 100 by 100 with the sound layer first and a changed copy second, so a
    // reader that looked at the first layer alone would miss the fault. A key that the layer
    // lacks, such as angle, is added.
    const auto with = [&](const char* key, const QCborValue& value) {
        QCborMap changed = layer;
        changed[QLatin1String(key)] = value;
        return QCborMap{{"dot", png({4, 4})}, {"view", QCborMap{{"size", QCborArray{100, 100}}, {"layers", QCborArray{layer, changed}}}}};
    };
    const auto isFine = [](const QCborMap& bundle) { return ContentBundle::Read(bundle.toCborValue().toCbor()).has_value(); };

    // The accepted bundle is the control: without it, the refusals below could have a cause that
    // all of them share.
    EXPECT_TRUE(isFine(with("angle", 20)));
    const QByteArray whole = with("angle", 20).toCborValue().toCbor();
    EXPECT_FALSE(ContentBundle::Read(whole.chopped(5)));
    EXPECT_FALSE(ContentBundle::Read("<html>Sign in to this network</html>"));
    EXPECT_FALSE(isFine({}));
    EXPECT_FALSE(isFine({{"dot", png({4, 4}).chopped(20)}})) << "half a picture";
    EXPECT_FALSE(isFine({{"dot", png({2000, 2})}})) << "a picture that is too large";
    EXPECT_FALSE(isFine({{"dot", QByteArray("<svg xmlns='http://www.w3.org/2000/svg'/>")}}));
    EXPECT_FALSE(isFine({{"script", "text"}}));
    // Some values are wrong by themselves, such as a size of 0 or an unknown motion, others only
    // together with the rest of the layer: place 95 plus half the size, 10, reaches 105 in a view
    // of 100, and amount 45 moves a layer at 50 as far as 50 + 10 + 45 = 105.
    const std::pair<const char*, QCborValue> faults[] = {
        {"picture", "other"}, {"picture", {}}, {"place", QCborArray{50}}, {"place", QCborArray{50, 95}}, {"place", "here"}, {"size", QCborArray{0, 20}},
        {"size", QCborArray{20, qQNaN()}}, {"motion", "fly"}, {"time", 0}, {"amount", 45}, {"opacity", 2}, {"text", "NEW"}};
    for (const auto& [key, value] : faults)
        EXPECT_FALSE(isFine(with(key, value))) << key << ' ' << qPrintable(value.toDiagnosticNotation());
}

// ---- Lookups

class LookupTest : public SignedInGame
{
protected:
    void SetUp() override
    {
        // The base has to sign in before bundles are loaded. When the assertion below fails, gtest
        // skips the body of the test.
        SignedInGame::SetUp();
        ASSERT_TRUE(LoadBundles());
    }
};

TEST_F(LookupTest, WhatIsMissingHasAStandIn)
{
    EXPECT_EQ(app->GetAvatarSprite(999).Size(), QSizeF(1, 1));
    CategoriesData categories = app->GetCategoriesData();
    categories.categories[0].bundle_index = -1;
    const int without = categories.categories[0].id, with = categories.categories[1].id;
    app->SetCategoriesData(categories);
    for (const int id : {without, 999}) {
        EXPECT_EQ(app->GetCategoryIcon(id), Sprites::Get("🎲"));
        EXPECT_EQ(app->GetCategoryColor(id), QColor("#808080"));
    }
    EXPECT_EQ(app->GetCategoryIcon(with).Name(), "category_icon_1");
    EXPECT_TRUE(app->GetEmoteSprites(0).isEmpty());
    EXPECT_TRUE(app->GetOfferButton("other").IsNull());
    EXPECT_EQ(app->GetOfferPopup("treasure").name, "treasure_offer_popup") << "from the second of the two bundles";
    EXPECT_TRUE(app->DoesPromoPopupExists("com.vorbex.trivia.starter"));
    EXPECT_FALSE(app->DoesPromoPopupExists("com.vorbex.trivia.gem_80"));
}

TEST_F(LookupTest, AMissingMovingCoverIsFetchedOnceForEachVersion)
{
    CoverImagesData covers = app->GetCoverImagesData();
    covers.cover_images.last().id = 77;
    covers.cover_images.last().cover_type = CoverImageType::PREMIUM;
    app->SetCoverImagesData(covers);
    CustomizationData look;
    look.cover_image = 77;
    // Inside a fixture the plain name Picture means the method that takes a name, so the class
    // needs the leading colons.
    auto* picture = new ::Picture(BaseLayout::GetSafeArea().Item());
    const int before = CountOf(PART);
    for (int i = 0; i < 3; ++i) {
        EXPECT_TRUE(app->SetThisCoverImage(Image(View(picture)), look).IsNull());
        EXPECT_EQ(picture->GetSprite(), app->GetCoverSprite(1));
        // The first pass waits for the one new download. The later passes wait for a further one
        // that must not come and run to the limit of 2 seconds, which is why the result is not
        // checked here but in the final count.
        RunUntil([&] { return CountOf(PART) > before + i; }, 2);
    }
    EXPECT_EQ(CountOf(PART), before + 1);
}

// ---- Pictures from the web

class RemoteTest : public SignedInGame
{
protected:
    void TearDown() override
    {
        SignedInGame::TearDown();
        // Dropped after the game, so that the next test starts with a new instance and finds no
        // pictures in memory.
        RemotePictures::Destroy(false);
    }
    QString Address(const char* file) { return QString::fromStdString(server->Url()) + '/' + file; }
    // Starts no load; the caller must have done so. It also serves for photos that a view has
    // asked for.
    bool Arrives(const QString& address) { return RunUntil([&] { return app->IsQuestionTextureLoaded(address); }, 5); }
    AvatarView* MakeAvatar(double width = 108)
    {
        auto* view = static_cast<AvatarView*>(Stage::Instantiate("Prefabs/Items/AvatarView", BaseLayout::GetSafeArea().Item()));
        view->setWidth(width);
        return view;
    }
    static CustomizationData Photo(const QString& address)
    {
        CustomizationData look;
        look.profile_img_type = ProfileImageType::PROFILE_PICTURE;
        look.profile_url = address;
        return look;
    }
};

// Gives one view three players in a row while the photos of the first two are on their way. The
// other view waits for one of those photos and must still get it.
TEST_F(RemoteTest, APhotoNeverLandsOnAnotherPlayer)
{
    const QString saturn = Address("pictures/saturn.svg"), alice = Address("pictures/alice.svg");
    auto* reused = MakeAvatar();
    auto* patient = MakeAvatar();
    reused->SetData(Photo(saturn));
    patient->SetData(Photo(alice));
    const Sprite placeholder = reused->GetProfileSprite();
    EXPECT_FALSE(placeholder.IsNull());
    reused->SetData(Photo(alice));
    reused->SetData(3);                     // the view is used for another player now, who has an avatar and no photo
    const Sprite avatar = Image(View(reused).Find("imgProfile")).GetSprite();
    ASSERT_TRUE(Arrives(saturn) && Arrives(alice));
    EXPECT_EQ(Image(View(reused).Find("imgProfile")).GetSprite(), avatar);
    EXPECT_EQ(patient->GetProfileSprite(), RemotePictures::Instance()->Find(alice, RemotePictures::PHOTO));

    server.reset();                         // known pictures need no server, even at the next start
    RemotePictures::Destroy(false);
    // This view has shown alice so far, so a sprite named after the saturn address can only have
    // been put there now, with neither server nor memory to take it from.
    patient->SetData(Photo(saturn));
    EXPECT_TRUE(Arrives(saturn));
    EXPECT_EQ(patient->GetProfileSprite().Name(), saturn);
}

TEST_F(RemoteTest, AFullDiskKeepsNoPartOfAFile)
{
    WebFiles files("Photos", 1'000'000, 1'000'000);
    const QByteArray photo(100'000, 'x');
    {
        // Leaves room for 50,000 of the 100,000 bytes, so writing stops halfway. The block ends
        // the full disk before the second Keep, which must store the whole photo.
        const FullDisk full(photo.size() / 2);
        files.Keep("http://127.0.0.1/photo.jpg", photo);
    }
    EXPECT_EQ(files.GetKept("http://127.0.0.1/photo.jpg").size(), 0);
    files.Keep("http://127.0.0.1/photo.jpg", photo);
    EXPECT_EQ(files.GetKept("http://127.0.0.1/photo.jpg"), photo);
}

TEST_F(RemoteTest, TheFormerPictureIsNeverTakenForTheNext)
{
    const QString there = Address("pictures/saturn.svg"), missing = Address("pictures/none.svg");
    auto* picture = new ::Picture(BaseLayout::GetSafeArea().Item());
    const Image image{View(picture)};
    // Waits for the callback, which must come whether or not the picture can be had. After the
    // call, either the callback has already run or the picture must be empty.
    const auto show = [&](const QString& address) {
        bool isDone = false;
        app->SetQuestionImageSprite(image, address, [&] { isDone = true; });
        EXPECT_TRUE(isDone || picture->GetSprite().IsNull()) << "the former picture has gone while the next one loads";
        EXPECT_TRUE(RunUntil([&] { return isDone; }, 5));
    };
    show(there);
    EXPECT_FALSE(picture->GetSprite().IsNull());
    show(missing);
    EXPECT_TRUE(picture->GetSprite().IsNull());

    show(there);
    // The picture still holds saturn here, so a change that is left out would show. This call
    // takes no callback, hence the fixed wait.
    app->ChangeSpriteToPlayerAvatar(Photo(missing), image);
    Run(0.5);
    EXPECT_EQ(picture->GetSprite(), Sprites::Get("Player"));
}

TEST_F(RemoteTest, ABadPictureHoldsNothingUp)
{
    const QString good = Address("pictures/saturn.svg");
    QTemporaryFile local;
    ASSERT_TRUE(local.open());
    QImage(8, 8, QImage::Format_RGB32).save(&local, "PNG");
    // Writes out the buffered bytes, so the file is a whole PNG and is refused for its address
    // rather than its content.
    local.flush();
    MatchData match;
    match.imageUrls = {good, Address("pages/terms_us.html"), "http://127.0.0.1:1/none.png", "file://" + local.fileName(), {}};
    app->SetMatchData(std::make_shared<MatchData>(match));

    QStringList log;
    app->LoadImageQuestionTextures([&] { log.append("first"); });
    app->LoadImageQuestionTextures([&] { log.append("second"); });
    // A caller without a failure callback is told that the load is over although four pictures
    // failed; one that passes such a callback gets it instead of the first. They are served in the
    // order they asked.
    app->LoadImageQuestionTextures([&] { log.append("unexpected"); }, [&] { log.append("failed"); });
    EXPECT_TRUE(RunUntil([&] { return log.size() == 3; }));
    EXPECT_EQ(log.join(' '), "first second failed");
    for (const QString& address : match.imageUrls)
        EXPECT_EQ(app->IsQuestionTextureLoaded(address), address == good) << qPrintable(address);

    match.imageUrls = {good};
    app->SetMatchData(std::make_shared<MatchData>(match));
    // The only picture is already known, so the callback runs inside the call and the log can be
    // read without running the game.
    app->LoadImageQuestionTextures([&] { log.append("at once"); });
    EXPECT_EQ(log.last(), "at once");
}

TEST_F(RemoteTest, AMissingPictureIsReportedWithoutTheKeyInItsAddress)
{
    // A message handler is a plain function pointer, so the lambda can capture nothing and the
    // text has to be static.
    static QString sLog;
    const QtMessageHandler before = qInstallMessageHandler([](QtMsgType, const QMessageLogContext&, const QString& line) { sLog += line + '\n'; });
    QLoggingCategory::setFilterRules("game.debug=true");
    bool isDone = false;
    RemotePictures::Instance()->Load(Address("pictures/none.svg?token=secret"), RemotePictures::PHOTO, [&](const Sprite&) { isDone = true; });
    EXPECT_TRUE(RunUntil([&] { return isDone; }));
    QLoggingCategory::setFilterRules({});
    qInstallMessageHandler(before);
    EXPECT_TRUE(sLog.contains("ImageDownloadFailed") && sLog.contains("refused URL: " + Address("pictures/none.svg"))) << qPrintable(sLog);
    // The check above would also pass if the query followed the address, so the token is looked
    // for separately.
    EXPECT_FALSE(sLog.contains("secret")) << qPrintable(sLog);
}

TEST_F(RemoteTest, AServerThatSaysNothingHoldsNothingUpEither)
{
    QTcpServer silent;
    // The system completes connections to a listening socket, but nobody answers the request. The
    // client sees neither data nor an error, so its own time limit has to end the load within the
    // 16 seconds below.
    ASSERT_TRUE(silent.listen(QHostAddress::LocalHost));
    Question question;
    question.img_url = QString("http://127.0.0.1:%1/picture.png").arg(silent.serverPort());
    bool hasFailed = false;
    app->LoadImageQuestionTextures([] { ADD_FAILURE(); }, [&] { hasFailed = true; }, &question);
    Run(16);
    EXPECT_TRUE(hasFailed);
}

TEST_F(RemoteTest, APhotoCanBeSeenInLarge)
{
    ASSERT_TRUE(LoadBundles());
    auto* avatar = MakeAvatar(300);
    avatar->SetData(Photo(Address("pictures/saturn.svg")));
    ASSERT_TRUE(Arrives(Address("pictures/saturn.svg")));
    const auto open = [avatar] {
        BigImageLayout* large = BigImageLayout::Create()->SetData(avatar->GetProfileSprite());
        large->Show(0.5);
        return View(large);
    };
    View large = open();
    const View close = large.Find("btnClose");
    ClickAt({-300, 0});         // the second tap of a double tap on the small photo
    Run(0.2);
    // Opening takes 0.5 seconds: at 0.2 the button is still off and the tap must not have closed
    // the layout, at 0.2 + 0.4 = 0.6 the button is there.
    EXPECT_FALSE(close.IsActive());
    Run(0.4);
    EXPECT_TRUE(close.IsActive());
    Picture("photo_large");
    ClickAt({0, 0});
    EXPECT_TRUE(large.IsActive());
    ClickAt({0, -800});
    EXPECT_TRUE(large.IsNull());
    large = open();
    Run(0.6);
    Click(large.Find("btnClose"));
    EXPECT_TRUE(large.IsNull());
}

// ---- Sheets of everything that the bundles hold, drawn by the game's own widgets.

class SheetTest : public SignedInGame
{
protected:
    void SetUp() override
    {
        SignedInGame::SetUp();
        ASSERT_TRUE(LoadBundles());
        page = View(Stage::SceneLayer()).Find("SafeArea");
    }

    // The next place in rows from the page's upper left corner.
    QRectF Place(QSizeF size)
    {
        // Starts a new row when the item would come nearer than 20 to the right edge. The step
        // down is the height of the item that begins the new row plus 24, whatever the heights
        // above it. An item 176 wide at x 30 puts the next one at 30 + 176 + 24 = 230.
        if (next.x() + size.width() > page.GetWidth() - 20)
            next = {30, next.y() + size.height() + 24};
        const QRectF place(next, size);
        next.rx() += size.width() + 24;
        return place;
    }
    template <class T>
    T* Put(T* item, QSizeF size)
    {
        const QRectF place = Place(size);
        item->setPosition(place.topLeft());
        item->setSize(place.size());
        return item;
    }
    void Put(const Sprite& sprite, QSizeF size)
    {
        auto* picture = Put(new ::Picture(page.Item()), size);
        picture->SetKeepAspect(true);
        picture->SetSprite(sprite);
    }
    // The gap counts from the top of the current row and so includes its height: avatars 176 wide
    // are 186.56 high and get 236.
    void NextRow(double gap) { next = {30, next.y() + gap}; }

    View page;
    QPointF next{30, 40};
};

TEST_F(SheetTest, Avatars)
{
    for (const double size : {176.0, 108.0}) {
        for (const Avatar& avatar : app->GetAvatarsData().avatars) {
            CustomizationData look;
            look.avatar_id = avatar.id;
            auto* view = static_cast<AvatarView*>(Stage::Instantiate("Prefabs/Items/AvatarView", page.Item()));
            Put(view, {size, size * 1.06})->SetData(look);
            // Holds both ways: a premium avatar must have its moving part and any other must have
            // none.
            EXPECT_EQ(view->GetPremiumAvatar().IsNull(), avatar.type != AvatarType::PREMIUM) << avatar.id;
        }
        NextRow(size + 60);
    }
    Picture("sheet_avatars");
}

TEST_F(SheetTest, Covers)
{
    const auto put = [&](const CoverImageData& cover, QSizeF size) {
        CustomizationData look;
        look.cover_image = cover.id;
        auto* picture = Put(new ::Picture(page.Item()), size);
        picture->SetCutRadius(36);
        EXPECT_EQ(app->SetThisCoverImage(Image(View(picture)), look).IsNull(), cover.cover_type != CoverImageType::PREMIUM) << cover.id;
    };
    const QList<CoverImageData> covers = app->GetCoverImagesData().cover_images;
    for (const CoverImageData& cover : covers)
        put(cover, {316, 144});
    NextRow(170);
    for (const QSizeF size : {QSizeF(1000, 200), QSizeF(316, 500)}) {
        for (const CoverImageData& cover : covers) {
            if (cover.cover_type == CoverImageType::PREMIUM)
                put(cover, size);
        }
        NextRow(size.height() + 30);
    }
    Picture("sheet_covers");
}

TEST_F(SheetTest, EmotesReactionsAndCategories)
{
    for (const EmotePackData& pack : app->GetEmotePacksData().emote_packs) {
        const QList<Sprite> emotes = app->GetEmoteSprites(pack.id);
        EXPECT_EQ(emotes.size(), pack.emotes_count);
        for (const Sprite& emote : emotes)
            Put(emote, {104, 104});
        NextRow(130);
    }
    for (const ReactionData& reaction : app->GetReactionsData().reactions)
        Put(app->GetReactionSprite(reaction.id), {230, 230});
    NextRow(260);
    for (const Category& category : app->GetCategoriesData().categories)
        Put(app->GetCategoryIcon(category.id), {140, 140});
    Picture("sheet_emotes");
}

TEST_F(SheetTest, Offers)
{
    for (const AssetBundleType* type : {&AssetBundleType::OFFERS, &AssetBundleType::PROMOS}) {
        for (const MovingSprite& sprite : AssetBundleManager::Instance()->GetBundle(*type).movingPictures) {
            // Fits the sprite into 500 by 210 and keeps its shape, so a square of 400 becomes 210
            // by 210.
            auto* picture = Put(new MovingPicture(page.Item()), sprite.size.scaled(500, 210, Qt::KeepAspectRatio));
            picture->SetSprite(sprite);
        }
    }
    NextRow(240);
    for (const QList<Sprite>& sprites : {App::GetLeaguesSprites(), App::GetShopCoinSprites(), App::GetShopGemSprites(), App::GetShopTicketSprites(),
                                         App::GetCurrencySprites(), App::GetFriendlyBetSprites(), App::GetIdleBoosterSprites(), App::GetGreyBoosterSprites()}) {
        for (const Sprite& sprite : sprites)
            Put(sprite, sprite.Size().scaled(120, 60, Qt::KeepAspectRatio));
    }
    Picture("sheet_offers");
}
