/*
 * Drives the avatar page of the profile with taps and direct calls, and checks the cells on
 * screen, the client's own user and the profile the test server keeps. A photo goes from a
 * replaced gallery through the cropper into an upload request, and the answer changes gems,
 * picture and upload cell. SetUp and SetUploadState write both copies of the user, so that client
 * and server start from the same gems and state. Cells, popup and cropper are looked up again at
 * each use, because the page can change them while the game runs.
 */
#include "core/Constants.h"
#include "fixture/SignedInGame.h"
#include "mainscene/MainSceneController.h"
#include "platform/Gallery.h"
#include "platform/ImageCropper.h"
#include "profile/ProfileEvents.h"
#include "profile/ProfilePanelAvatarsPage.h"
#include "profile/ProfilePictureUploadPopup.h"
#include <QImage>
#include <QPainter>
#include <QTemporaryDir>

class ProfileAvatars : public SignedInGame
{
protected:
    void SetUp() override
    {
        SignedInGame::SetUp();
        // The lambda reads the chosen name when it is called, so a test can pick another file
        // after the page is open.
        Gallery::sReplacement = [this] { return files.filePath(chosen); };
        Me().gemCount = 500;
        account.profile["gem"] = 500;
    }
    void TearDown() override
    {
        // The replacement is static and its lambda holds this fixture's pointer, so it must be
        // gone before the fixture is.
        Gallery::sReplacement = {};
        SignedInGame::TearDown();
    }

    static User& Me() { return App::Instance()->GetMyUser(); }
    void SetUploadState(ProfileUploadState state)
    {
        Me().customization.profile_upload_state = state;
        // The server's profile keeps the state as its text, not as a number.
        account.profile["customization"]["profile_upload_state"] = Extension::GetDescription(state).toStdString();
    }

    void OpenPage(const User& user)
    {
        page = BaseTemplateController::FromTemplate<ProfilePanelAvatarsPage>("Prefabs/Items/ProfilePanelAvatarsPage", BaseLayout::GetSafeArea());
        page->setPosition({0, 680});
        page->setSize({BaseLayout::GetSafeArea().GetWidth(), 1240});
        page->SetData(user);
        Run(0.1);
    }
    // The visible cells in their order
    QList<View> Cells() const
    {
        QList<View> cells = View(page).Find("mGridLayout").Children();
        // Hidden cells don't count, so indexes in the tests are places on screen. On the player's
        // own page index 0 is the upload cell, and the own photo, if there is one, follows at
        // index 1.
        cells.removeIf([](const View& cell) { return !cell.IsActive(); });
        return cells;
    }
    // A letter for each cell: Y is in use, G is asked for, - is neither
    QString Marks() const
    {
        QString marks;
        for (const View& cell : Cells()) {
            const View mark = cell.Find("badgeActive");
            // The mark has to be active before its colour means anything. An active mark in a
            // colour other than yellow counts as G.
            marks += !mark.IsActive() ? "-" : mark.Color() == Constants::BASE_YELLOW_COLOR ? "Y" : "G";
        }
        return marks;
    }
    static void CloseAlerts()
    {
        for (const View& view : BaseLayout::GetSafeArea().Children()) {
            if (view.Item()->objectName() == "AlertPopup")
                view.Destroy();
        }
    }
    // Gives a null view when there is no popup, which the tests use to see that it has closed.
    static View Popup() { return BaseLayout::GetSafeArea().Find("ProfilePictureUploadPopup"); }
    static View Cropper() { return BaseLayout::GetSafeArea().Find("ImageCropper"); }

    // A photo of three equal stripes side by side: red, green, blue.
    void SavePhoto(const char* name, QSize size)
    {
        QImage photo(size, QImage::Format_RGB32);
        QPainter painter(&photo);
        const int part = size.width() / 3;
        // Each stripe is painted from its start past the right edge, and the next one covers the
        // rest. The last stripe therefore takes what the division leaves over: with a width of 50
        // a part is 16, red fills 0 to 15, green 16 to 31 and blue 32 to 49.
        for (const auto& [x, color] : {std::pair{0, Qt::red}, {part, Qt::green}, {2 * part, Qt::blue}})
            painter.fillRect(x, 0, size.width(), size.height(), color);
        // The painter has to finish before the image is written.
        painter.end();
        // QImage takes the file format from the suffix of the name. A failed assertion leaves only
        // this helper, and the chosen name then stays as it was.
        ASSERT_TRUE(photo.save(files.filePath(name)));
        chosen = name;
    }
    void ChooseAndCrop()
    {
        // A cropper still open from an earlier photo would satisfy the second wait below, and the
        // click would hit the wrong one.
        ASSERT_TRUE(RunUntil([] { return Cropper().IsNull(); })) << "the cropper of the photo before has closed";
        page->UploadScreen();
        ASSERT_TRUE(RunUntil([] { return !Cropper().IsNull(); }));
        Run(0.5);
        Click(Cropper().Find("btnDone"));
    }

    // Points to the page made last. OpenPage doesn't destroy an earlier page, and after a Destroy
    // the pointer is stale until the next OpenPage.
    ProfilePanelAvatarsPage* page = nullptr;
    // Googletest builds a new fixture for each test, so each one starts with an empty folder that
    // is deleted with it.
    QTemporaryDir files;
    QString chosen;
};

// Of five avatars four are listed: 2 because it is in use, then 5 because it is owned, then the
// free 1 and 4. Avatar 3 is neither free nor owned and stays away.
TEST_F(ProfileAvatars, TheOwnPhotoAndTheAvatarInUseComeFirst)
{
    AvatarsData catalogue;
    // The id becomes the last digit of the colour, which works for ids of one digit only.
    for (const int id : {1, 2, 3, 4, 5})
        catalogue.avatars.append({.id = id, .name = {}, .gender = {}, .desc = {}, .color_code = QString("#00000%1").arg(id), .second_color_code = {}, .is_free = id != 3 && id != 5, .type = {}});
    app->SetAvatarsData(catalogue);
    User user = Me();
    // Cover 3 has the same number as the locked avatar 3. A lookup that ignores the item type
    // would list that avatar too.
    user.inventory = {{ItemType::AVATAR, 5}, {ItemType::COVER_IMAGE, 3}};
    user.customization.avatar_id = 2;
    user.customization.profile_url = "http://localhost/none.jpg";

    // The user's own page has two cells before the four avatars, another player's page has the
    // avatars alone. With a profile picture shown the mark sits on the photo at index 1, otherwise
    // on avatar 2 behind it.
    const struct { const char* uid; ProfileImageType shown; const char* marks; } cases[] = {
        {"me", ProfileImageType::AVATAR, "--Y---"}, {"me", ProfileImageType::PROFILE_PICTURE, "-Y----"}, {"ada", ProfileImageType::AVATAR, "Y---"}};
    for (const auto& c : cases) {
        user.uid = c.uid;
        user.customization.profile_img_type = c.shown;
        OpenPage(user);
        // The last digit of an avatar's colour is its id.
        QString ids;
        for (const View& cell : Cells().last(4))
            ids += cell.Find("imgAvatarBack").Color().name().last(1);
        EXPECT_EQ(ids, "2514");
        // On the own page the mark of the upload cell is left out of the comparison. The QString
        // makes this a comparison of text, not of pointers.
        if (c.uid == QString("me"))
            EXPECT_EQ(Marks().mid(1), QString(c.marks).mid(1));
        else
            EXPECT_EQ(Marks(), c.marks);
        // Without this the pages of the three cases would lie on top of each other.
        View(page).Destroy();
    }
}

// The asked-for mark comes before the answer, and the mark of the avatar in use stays until then.
// A refusal takes the new mark away again.
TEST_F(ProfileAvatars, ATouchAsksForAnAvatarAndTheServerDecides)
{
    OpenPage(Me());
    const QString before = Marks();
    ASSERT_EQ(before.first(4), "-Y--");
    Click(Cells()[2]);
    // The second tap comes while the first request is open and must not send another, which the
    // count of 1 below proves.
    Click(Cells()[2]);
    EXPECT_EQ(Marks().first(4), "-YG-");
    ASSERT_TRUE(Arrives("avatar_updated"));
    EXPECT_EQ(server->asked["select_avatar"], 1);
    // New data puts the cells in order again. The avatar just chosen takes index 1, so the marks
    // read as they did at the start.
    page->SetData(Me());
    Run(0.1);
    EXPECT_EQ(Marks(), before) << "the new avatar has moved to the front";

    server->levers.faults = {{.name = "select_avatar", .kind = Levers::Fault::Refuse}};
    Click(Cells()[3]);
    EXPECT_EQ(Marks().first(4), "-Y-G");
    ASSERT_TRUE(Arrives("refused"));
    EXPECT_EQ(Marks(), before);
}

TEST_F(ProfileAvatars, AUploadedPhotoIsASquareFromTheMiddleAndComesIntoUse)
{
    SetUploadState(ProfileUploadState::APPROVED);
    // Each stripe is 2000 wide, so the middle square of 2000 by 2000 is exactly the green one. A
    // crop that is off to a side would bring red or blue into the picture.
    SavePhoto("wide.jpg", {6000, 2000});
    OpenPage(Me());
    ChooseAndCrop();
    ASSERT_TRUE(RunUntil([] { return !Me().customization.profile_url.isEmpty(); }));
    EXPECT_EQ(Me().customization.profile_img_type, ProfileImageType::PROFILE_PICTURE);
    // A further photo after an approved one costs 100 gems, so 500 become 400 on both sides.
    EXPECT_EQ(Me().gemCount, 400);
    EXPECT_EQ(account.profile["gem"], 400);
    page->SetData(Me());
    Run(0.1);
    const Image photo(Cells()[1].Find("imgAvatar"));
    // The cell exists before its picture has loaded, so the sprite has to be waited for.
    ASSERT_TRUE(RunUntil([&] { return !photo.GetSprite().IsNull(); }));
    EXPECT_EQ(photo.GetSprite().Size(), QSizeF(640, 640));
    const QImage picture = photo.GetSprite().Draw({640, 640});
    // The points lie near the left edge, in the middle and near the right edge. The limit is 200
    // and not 255 because JPEG changes colours a little.
    for (const int x : {20, 320, 620})
        EXPECT_GT(qGreen(picture.pixel(x, 320)), 200) << x;

    CloseAlerts();
    Run(0.5);
    Picture("avatars_photo");

    // After a photo that was approved at once, the next one is free.
    ChooseAndCrop();
    ASSERT_TRUE(RunUntil([this] { return server->asked["upload_avatar"] == 2; }));
    // The counter tells that the request was made. The short run leaves time for an answer that
    // would wrongly take gems.
    Run(0.1);
    EXPECT_EQ(Me().gemCount, 400);
}

// The connection closes instead of giving the answer, yet the client has to end up with the new
// gems and the photo.
TEST_F(ProfileAvatars, APhotoWhoseAnswerGotLostIsPaidAndShown)
{
    SetUploadState(ProfileUploadState::APPROVED);
    SavePhoto("photo.png", {300, 900});
    OpenPage(Me());
    server->levers.faults = {{.name = "upload_avatar", .kind = Levers::Fault::Close}};
    ChooseAndCrop();
    EXPECT_TRUE(RunUntil([] { return Me().gemCount == 400; }));
    // Checked without a further wait: the address must be there as soon as the gems have changed.
    EXPECT_FALSE(Me().customization.profile_url.isEmpty());
}

TEST_F(ProfileAvatars, TheCellTellsHowFarTheUploadIs)
{
    SetUploadState(ProfileUploadState::AVAILABLE);
    SavePhoto("photo.png", {300, 900});
    OpenPage(Me());
    const auto isShown = [this](const char* part) { return Cells()[0].Find(part).IsActive(); };
    // The popup is opened first and stays open during the upload, so that its button can be
    // checked along with the cell.
    const auto upload = [&] {
        page->OnProfileUploadSelected();
        ChooseAndCrop();
        EXPECT_TRUE(isShown("pendingObject"));
        EXPECT_FALSE(Popup().Find("btnUploadProfile").IsActive()) << "no second upload while the first is on its way";
    };
    // After a refusal the waiting sign goes and the button returns, so the player can try again
    // with the same right to upload.
    server->levers.faults = {{.name = "upload_avatar", .kind = Levers::Fault::Refuse}};
    upload();
    EXPECT_TRUE(RunUntil([&] { return !isShown("pendingObject"); }));
    EXPECT_TRUE(Popup().Find("btnUploadProfile").IsActive());

    // The server now takes the photo but doesn't approve it yet. The cell shows the picture and
    // keeps the waiting sign.
    server->levers.photosWait = true;
    upload();
    EXPECT_TRUE(RunUntil([&] { return isShown("filledObj"); }));
    EXPECT_TRUE(isShown("pendingObject"));
    // The source is 300 wide, so the square was enlarged to 640: the size sent doesn't depend on
    // the photo.
    EXPECT_EQ(Image(Cells()[0].Find("filledImage")).GetSprite().Size(), QSizeF(640, 640));
    EXPECT_TRUE(Popup().Find("btnCloseBig").IsActive());
    Popup().Destroy();
    CloseAlerts();
    Run(0.5);
    Picture("avatars_photo_pending");
}

TEST_F(ProfileAvatars, WhatIsNoPhotoEndsQuietly)
{
    SetUploadState(ProfileUploadState::AVAILABLE);
    OpenPage(Me());
    QFile text(files.filePath("text.jpg"));
    ASSERT_TRUE(text.open(QIODevice::WriteOnly));
    // An SVG drawing under a .jpg name. Going by the suffix alone would open the cropper for it.
    text.write("<svg xmlns='http://www.w3.org/2000/svg' width='9' height='9'/>");
    text.close();
    for (const char* name : {"text.jpg", "missing.jpg"}) {
        chosen = name;
        page->UploadScreen();
        // A missing cropper proves something only once the loading indicator has gone.
        EXPECT_TRUE(RunUntil([] { return BaseLayout::GetSafeArea().Find("IndicatorLayout").IsNull(); }));
        EXPECT_TRUE(Cropper().IsNull()) << name;
    }

    SavePhoto("photo.png", {50, 40});
    page->UploadScreen();
    ASSERT_TRUE(RunUntil([] { return !Cropper().IsNull(); }));
    PressBackKey();
    Run(0.5);
    // Zero covers all three attempts: the wrong content, the missing file and the good photo left
    // with the back key.
    EXPECT_EQ(server->asked["upload_avatar"], 0);
    EXPECT_FALSE(Cells()[0].Find("pendingObject").IsActive());
}

TEST_F(ProfileAvatars, TheDialogOffersTheNextStep)
{
    const int needed = 1300;        // the step of the trophy road that allows an own photo
    // The limit is inclusive: with 1299 trophies the photo right can be bought, with 1300 that
    // button is gone. The other states don't look at trophies here.
    const struct { ProfileUploadState state; int trophies; QStringList offers; } cases[] = {
        {ProfileUploadState::NOT_AVAILABLE, needed - 1, {"btnBuy", "btnOrTrophy"}},
        {ProfileUploadState::NOT_AVAILABLE, needed, {"btnOrTrophy"}},
        {ProfileUploadState::PENDING, 0, {"btnCloseBig"}},
        {ProfileUploadState::AVAILABLE, 0, {"btnUploadProfile"}},
        {ProfileUploadState::REJECTED, 0, {"btnBuySecondTime", "btnCloseBig"}},
        {ProfileUploadState::APPROVED, 0, {"btnBuySecondTime", "btnCloseBig"}}};
    OpenPage(Me());
    page->OnProfileUploadSelected();
    for (const auto& c : cases) {
        SetUploadState(c.state);
        Me().bestTrophyCount = c.trophies;          // the best number counts, even if some trophies are lost again
        // The popup was opened once before the loop, so new data for the page must reach an open
        // popup as well.
        page->SetData(Me());
        QStringList offers;
        // The order of these names is the order of the result, and the lists in the cases have to
        // follow it.
        for (const char* name : {"btnBuy", "btnOrTrophy", "btnUploadProfile", "btnBuySecondTime", "btnCloseBig"}) {
            if (Popup().Find(name).IsActive())
                offers.append(name);
        }
        EXPECT_EQ(offers, c.offers) << int(c.state) << ' ' << c.trophies;
    }
}

TEST_F(ProfileAvatars, GemsAreAskedForBeforeAnythingIsSent)
{
    const struct { ProfileUploadState state; const char* button; int cost; } cases[] = {
        {ProfileUploadState::NOT_AVAILABLE, "btnBuy", 150}, {ProfileUploadState::REJECTED, "btnBuySecondTime", 100}};
    SavePhoto("photo.png", {50, 40});
    OpenPage(Me());
    for (const auto& c : cases) {
        SetUploadState(c.state);
        // One gem too few, 149 and 99. The server's copy still has 500, so it is the client that
        // has to stop the purchase.
        Me().gemCount = c.cost - 1;
        page->OnProfileUploadSelected();
        Run(0.5);
        Click(Popup().Find(c.button));
        Run(0.5);
        EXPECT_TRUE(Popup().IsNull()) << c.button;
        const View alert = BaseLayout::GetSafeArea().Find("AlertPopup");
        EXPECT_TRUE(alert.Find("currencyGem").IsActive()) << c.button;
        Click(alert.Find("btnPositive"));
        Run(0.5);
    }
    // One visit to the shop for each of the two cases.
    EXPECT_EQ(CountOf(MainSceneController::GO_TO_SHOP_EVENT), 2);
    EXPECT_TRUE(Cropper().IsNull());
    EXPECT_EQ(server->asked["purchase"], 0);

    SetUploadState(ProfileUploadState::NOT_AVAILABLE);
    // Exactly the price is enough. The positive button of the alert now sends the purchase instead
    // of leading to the shop.
    Me().gemCount = 150;
    page->OnProfileUploadSelected();
    Run(0.5);
    Click(Popup().Find("btnBuy"));
    Run(0.5);
    Click(BaseLayout::GetSafeArea().Find("AlertPopup").Find("btnPositive"));
    EXPECT_TRUE(RunUntil([this] { return server->asked["purchase"] == 1; }));

    // After the purchase the player chooses a photo at once.
    ProfileEvents::PROFILE_UPLOAD_PURCHASED.Send();
    // The event is sent by hand, so what follows doesn't depend on the server's answer to the
    // purchase.
    EXPECT_TRUE(Popup().IsNull());
    EXPECT_TRUE(RunUntil([] { return !Cropper().IsNull(); }));
}

TEST_F(ProfileAvatars, Look)
{
    ASSERT_TRUE(LoadBundles());
    Me().inventory = {{ItemType::AVATAR, 21}, {ItemType::AVATAR, 23}, {ItemType::AVATAR, 14}};
    // Avatar 23 is owned but gets no dot, so the picture has cells of both kinds.
    app->SetDots(PreferenceKey::DOT_ACTIVE_AVATARS, {21, 14});
    SavePhoto("photo.png", {1600, 1000});
    server->levers.photosWait = true;
    for (const auto state : {ProfileUploadState::NOT_AVAILABLE, ProfileUploadState::AVAILABLE, ProfileUploadState::REJECTED, ProfileUploadState::PENDING}) {
        const QString name = Extension::GetDescription(state);
        SetUploadState(state);
        // The page is made inside the callback, so that its texts are created in the language set
        // for that picture.
        PictureInBothLanguages("avatars_" + name, [this] {
            OpenPage(Me());
            Click(Cells()[6]);
            Run(0.3);
        });
        PictureInBothLanguages("avatars_popup_" + name, [this] {
            OpenPage(Me());
            page->OnProfileUploadSelected();
            Run(0.6);
        });
    }
    PictureInBothLanguages("avatars_cropper", [this] {
        OpenPage(Me());
        page->UploadScreen();
        EXPECT_TRUE(RunUntil([] { return !Cropper().IsNull(); }));
        Run(0.5);
        Click(Cropper().Find("btnLarger"));
        Run(0.3);
    });
}
