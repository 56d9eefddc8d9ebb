/*
 * Tests the screens around a player's progress: avatar stories, boosters, achievements, the flight
 * of a won item and the trophy road. Most tests open a popup with chosen data, read its labels by
 * name from the scene, close it the way a player would, and then take pictures in both languages.
 * Time is advanced by hand with Run, so the waits decide which moment of an animation is checked.
 * The trophy road test builds a small screen of its own around the list adapter to look at its
 * pooled rows.
 */
#include "core/Strings.h"
#include "engine/Stage.h"
#include "fixture/SignedInGame.h"
#include "progress/AchievementsPanel.h"
#include "progress/AvatarDetailPopup.h"
#include "progress/BoosterInfoSinglePopup.h"
#include "progress/BoosterUnlockPopup.h"
#include "unshown/AchievementItemLayout.h"
#include "unshown/ProfileAnimPanel.h"
#include "unshown/TrophyRoadItem.h"
#include "unshown/TrophyRoadListAdapter.h"

class Progress : public SignedInGame
{
protected:
    static View Find(const char* name) { return View(Stage::SceneLayer()).Find(name); }
    // Takes pictures of a popup in both languages, each with its own catalogues
    void ShowInBoth(const QString& name, const std::function<void()>& show)
    {
        // The catalogues are loaded inside the callback because the language has been chosen by
        // then; loaded before the call, they would fit only one of the two pictures.
        PictureInBothLanguages(name, [&] {
            LoadCatalogues(LocalizationManager::GetLanguageCode().toStdString());
            show();
        });
    }
    static QString Text(const char* name) { return Label(Find(name)).Text(); }
};

TEST_F(Progress, AnAvatarTellsItsStory)
{
    LoadBundles();
    // Three dashes divide a description into year, story and fact. Text without dashes is all
    // story, and "1905---" gives only the date, shown as "( 1905 )".
    const struct { QString desc, date, text, fact; } cases[] = {
        {"1905---Short arms.---It was a king.", "( 1905 )", "Short arms.", "It was a king."}, {"Short arms.", "", "Short arms.", ""}, {"1905---", "( 1905 )", "", ""}, {"", "", "", ""}};
    for (const auto& c : cases) {
        Avatar avatar;
        avatar.desc = c.desc;
        const View popup = Open<AvatarDetailPopup>([&](auto* created) { created->SetData(&avatar); });
        EXPECT_EQ(QStringList({Text("txtDate"), Text("txtDesc"), Text("txtDidYouKnow")}), QStringList({c.date, c.text, c.fact}));
        // A press on the popup itself has to leave it open; the point further down lies beside it.
        ClickAt(popup.Find("txtDesc").WorldPosition());
        Run(0.5);
        EXPECT_TRUE(popup);
        ClickAt({0, 900});
        Run(0.5);
        EXPECT_FALSE(popup) << "a press beside the popup closes it";
    }
    ShowInBoth("avatar_detail", [this] { Open<AvatarDetailPopup>([this](auto* popup) { popup->SetData(app->GetAvatarData(13)); }); });
    ShowInBoth("avatar_detail_short", [this] { Open<AvatarDetailPopup>([this](auto* popup) { popup->SetData(app->GetAvatarData(5)); }); });
    // No expectation follows, as the test is that a null avatar can be passed without a crash.
    Open<AvatarDetailPopup>([](auto* popup) { popup->SetData(nullptr); });
}

TEST_F(Progress, ANewBoosterIsAnnouncedUntilThePlayerGoesOn)
{
    BoosterUnlockPopup::Create()->SetData(5);
    Run(1);
    // Neither the back key nor a press beside the popup may close it, so that the player can't
    // miss the news.
    PressBackKey();
    ClickAt({0, 900});
    Run(0.5);
    ASSERT_TRUE(Find("BoosterUnlockPopup"));
    Click(Find("btnContinue"));
    Run(0.5);
    EXPECT_FALSE(Find("BoosterUnlockPopup"));
    ShowInBoth("booster_unlock", [] {
        BoosterUnlockPopup::Create()->SetData(8);
        Run(2);
    });
}

TEST_F(Progress, ABoosterSaysWhomItMeets)
{
    const struct { int id; QString type; } cases[] = {{4, LocalizationManager::GetString(Strings::NEGATIVE)}, {8, LocalizationManager::GetString(Strings::POSITIVE)}};
    for (const auto& c : cases) {
        const View popup = Open<BoosterInfoSinglePopup>([&](auto* created) { created->SetData(c.id); });
        EXPECT_EQ(Text("txtBoosterType"), '(' + c.type + ')');
        // Unlike the unlock popup, this one does close on the back key.
        PressBackKey();
        Run(0.5);
        EXPECT_FALSE(popup);
    }
    Open<BoosterInfoSinglePopup>([](auto* popup) { popup->SetData(99); });
    // The two texts are joined, so the comparison holds only if both labels are empty.
    EXPECT_EQ(Text("txtBoosterTitle") + Text("txtBoosterType"), "") << "a booster that is in no catalogue has no name";
    // The popup is removed by hand so that the pictures below start without it.
    Find("BoosterInfoSinglePopup").Destroy();
    ShowInBoth("booster_info", [] {
        Open<BoosterInfoSinglePopup>([](auto* popup) { popup->SetData(1); });
        Run(1);
    });
}

TEST_F(Progress, TheAchievementsPageSaysThatTheyWillCome)
{
    // The first picture has no rows; the second gets three of them through the callback.
    PictureInBothLanguages("achievements_none", [] { Open<AchievementsPanel>(); });
    PictureInBothLanguages("achievements", [] {
        const View rows = Open<AchievementsPanel>().Find("rtAchievementsContent");
        Achievement achievement{.title = "İlk zafer", .message = "Bir maçı birinci olarak bitir.", .coinsCount = 250, .progressMaxValue = 1, .progressValue = 1};
        AchievementItemLayout::Create(rows)->SetData(achievement);
        achievement = {.title = "Know-it-all", .message = "Answer ten questions of every category without a mistake, in matches or in duels.", .coinsCount = 12500, .progressMaxValue = 120, .progressValue = 30};
        AchievementItemLayout::Create(rows)->SetData(achievement);
        // 30 of 120 steps are done, and the last row is the one just added, so its slider stands
        // at 0.25.
        EXPECT_EQ(Slider(rows.Children().last().Find("slAchievementProgress")).Value(), 0.25);
        // The third row is made from an achievement with nothing filled in, to show that the
        // layout copes with blanks.
        achievement = {};
        AchievementItemLayout::Create(rows)->SetData(achievement);
        Run(0.1);
    });
}

TEST_F(Progress, AnItemFliesToWhereItBelongs)
{
    LoadBundles();
    // The target is the container that must be shown for the item and the other is the one that
    // must stay hidden. Only the booster belongs to the daily boosters.
    const struct { ItemType type; int id; const char* target; const char* other; } cases[] = {
        {ItemType::AVATAR, 13, "profileContainer", "dailyBoostersLayout"}, {ItemType::BOOSTER, 5, "dailyBoostersLayout", "profileContainer"},
        {ItemType::EMOTE_PACK, 2, "profileContainer", "dailyBoostersLayout"}, {ItemType::COVER_IMAGE, 4, "profileContainer", "dailyBoostersLayout"}};
    for (const auto& c : cases) {
        // The flight is stopped after one second, when the item rests in the middle of the panel.
        // The pictures and the checks below both start from that moment.
        const auto fly = [&] {
            TrophyRoadItemData item;
            item.content_type = VXContentType::ITEM;
            item.item_type = c.type;
            item.item_id = c.id;
            item.category = 4;
            ProfileAnimPanel::ProfileAnim(app->GetMyUser(), item);
            Run(1);
        };
        ShowInBoth("profile_anim_" + QString::number(int(c.type)), fly);
        // The item flies once more after the pictures, so the checks follow a flight whose age is
        // known.
        fly();
        const View panel = Find("ProfileAnimPanel"), content = panel.Find("trophyContent");
        EXPECT_TRUE(panel.Find(c.target).IsActive() && !panel.Find(c.other).IsActive());
        EXPECT_LT(QLineF(content.WorldPosition(), panel.WorldPosition()).length(), 1) << "the item is in the middle, but for the rounding to whole pixels";
        // 2.2 seconds after the start the item must be within 20 pixels of its goal. Only a
        // booster is measured against the container itself, the others against the profile
        // picture.
        Run(1.2);
        const View target = panel.Find(c.type == ItemType::BOOSTER ? c.target : "profilePictureContainer");
        EXPECT_LT(QLineF(content.WorldPosition(), target.WorldPosition()).length(), 20);
        Run(1);
        // The panel hides itself at the end but is still there, so it is destroyed before the next
        // case looks for one by name.
        EXPECT_FALSE(panel.IsActive());
        panel.Destroy();
    }
}

namespace {
struct PooledRoad : ViewOwner
{
    using ViewOwner::FindViews;
    using ViewOwner::ViewOwner;
    // The adapter is tied to its list by the name "rtSteps". It is made before the list exists and
    // is connected when FindViews runs.
    TrophyRoadListAdapter steps{this, "rtSteps", nullptr};
};
}

TEST_F(Progress, ARowFromThePoolShowsWhateverStepComes)
{
    LoadBundles();
    User& me = app->GetMyUser();
    me.trophyCount = 290;
    // Each number serves both as the last claimed step and as an index into the road.
    for (const int claimed : {7, 10, 18}) {
        me.trophyRoadId = claimed;
        ShowInBoth("pooled_road_" + QString::number(claimed), [&] {
            const QList<TrophyRoadItemData>& road = app->GetTrophyRoadData().trophy_road;
            // This gives 10 trophies more than the step at that index asks for, so the step after
            // the last claimed one can be claimed.
            me.bestTrophyCount = road[claimed].trophy + 10;
            auto* screen = new PooledRoad(BaseLayout::GetSafeArea().Item());
            screen->setSize(screen->parentItem()->size());
            // The order matters: the list must exist before FindViews can find it, and the adapter
            // needs the list before it takes the steps.
            Make("ScrollArea { anchors.fill: parent; RecyclerView { objectName: 'rtSteps' } }", View(screen));
            screen->FindViews();
            screen->steps.SetSteps(road);
            screen->steps.FocusItem(claimed + 1, true);
            Run(2);
            int seen = 0;
            // Only rows on display are visited, as the pool holds fewer rows than the road has
            // steps.
            for (const View& row : screen->steps.List()->GetDisplayItems()) {
                const Widget<TrophyRoadItem> step(row);
                // Rows without a TrophyRoadItem carry no step and are passed over.
                if (!step.operator->())
                    continue;
                const int id = step->GetItemData().id;
                // The comparison adds 1 when the claimable step comes by. Without this count the
                // loop would also pass if that step were not on display at all.
                seen += id == claimed + 1;
                EXPECT_EQ(row.Find("txtClaim").IsActive(), id == claimed + 1);
                EXPECT_EQ(row.Find("imgClaimed").IsActive(), id <= claimed);
            }
            EXPECT_EQ(seen, 1);
        });
    }
}
