/*
 * Shows tutorial popups with chosen pages and turns them by button, back key and taps. The tests
 * compare what is on screen, how often the completion callback ran and which pages the preferences
 * record as shown. That record is reset before each test, and the callback count starts at 0
 * because GoogleTest makes a new fixture object for each test.
 */
#include "core/PreferenceHelper.h"
#include "core/Strings.h"
#include "engagement/TutorialPopup.h"
#include "fixture/SignedInGame.h"

using enum TutorialPopupType;

class HowTo : public SignedInGame
{
protected:
    void SetUp() override
    {
        SignedInGame::SetUp();
        // This text isn't valid JSON. The popup has to treat it as an empty record, so that the
        // tests below see only their own pages in it.
        PreferenceHelper::SetString(PreferenceKey::TUTORIAL_POPUP_SHOWN, "no record");
    }
    View Show(const QList<TutorialPopupType>& pages)
    {
        const View popup(BaseLayout::CreatePopup<TutorialPopup>(true)->SetData(pages, [this] { ++completed; }));
        Run(0.6);
        return popup;
    }
    static QString Seen() { return PreferenceHelper::GetString(PreferenceKey::TUTORIAL_POPUP_SHOWN); }
    static QString Text(Strings text) { return LocalizationManager::GetString(text); }

    int completed = 0;
};

TEST_F(HowTo, IsPagedThroughAndCompletesOnce)
{
    const View popup = Show({ZindleMatch, ZindleGameEnd});
    // Gathers all that a page decides into one tuple. The pictures are siblings, and listing the
    // index of each active one also catches a picture left over from another page.
    const auto seen = [&popup] {
        QList<int> pictures;
        const QList<View> all = popup.Find("goImages").Parent().Children();
        for (int i = 0; i < all.size(); ++i) {
            if (all[i].IsActive())
                pictures.append(i);
        }
        return std::tuple(Label(popup.Find("txtTitle")).Text(), Label(popup.Find("txtNextBtn")).Text(), popup.Find("btnBack").IsActive(), pictures);
    };
    const std::tuple first(Text(Strings::TUTORIAL_POPUP_ZINDLE_MATCH_TITLE), Text(Strings::TUTORIAL_POPUP_NEXT_BUTTON), false, QList<int>{4});
    const std::tuple last(Text(Strings::TUTORIAL_POPUP_ZINDLE_GAME_END_TITLE), Text(Strings::TUTORIAL_POPUP_CLOSE_BUTTON), true, QList<int>{5});
    EXPECT_EQ(seen(), first);
    Click(popup.Find("btnNext"));
    EXPECT_EQ(seen(), last);
    Click(popup.Find("btnBack"));
    EXPECT_EQ(seen(), first);
    Click(popup.Find("btnNext"));
    EXPECT_EQ(completed, 0);
    Click(popup.Find("btnNext"));
    // The popup is already closing, so neither this press nor "btnSkipAll" may complete it a
    // second time.
    Click(popup.Find("btnNext"));
    Click(popup.Find("btnSkipAll"));
    EXPECT_EQ(completed, 1);
    Run(0.6);
    EXPECT_TRUE(popup.IsNull());
}

TEST_F(HowTo, ASecondTapOnPlayTurnsNoPage)
{
    const View popup(BaseLayout::CreatePopup<TutorialPopup>(true)->SetData({TriviaQuestion, TriviaBooster}));
    // Shorter than the 0.6 seconds that Show() waits, so the press meets a popup that is still
    // opening.
    Run(0.2);
    Click(popup.Find("btnNext"));
    EXPECT_FALSE(popup.Find("btnBack").IsActive());
}

TEST_F(HowTo, PagesCountAsSeenFromTheStart)
{
    const View skipped = Show({SwipeSuperlike, SwipeLike});
    // Both pages are recorded before one is turned, in the order shown and not sorted.
    EXPECT_EQ(Seen(), R"({"ShownTutorialTypes":[3,2]})");
    Click(skipped.Find("btnSkipAll"));
    EXPECT_EQ(completed, 1);
    Run(0.6);
    const View left = Show({SwipeLike, TriviaQuestion});
    // SwipeLike was recorded already and isn't added twice; only the 0 of TriviaQuestion is new.
    EXPECT_EQ(Seen(), R"({"ShownTutorialTypes":[3,2,0]})");
    ClickAt({0, 900});
    Run(0.6);
    EXPECT_FALSE(left.IsNull()) << "a tap beside the popup doesn't close it";
    PressBackKey();
    Run(0.6);
    EXPECT_TRUE(left.IsNull());
    // Still 1 from the skipped popup: leaving by the back key doesn't count as completion.
    EXPECT_EQ(completed, 1);
}

TEST_F(HowTo, Looks)
{
    for (const TutorialPopupType page : {TriviaQuestion, TriviaBooster, SwipeLike, SwipeSuperlike, ZindleMatch, ZindleGameEnd}) {
        PictureInBothLanguages(QString("how_to_%1").arg(int(page)), [&] {
            // Even types are pictured as a first page, odd ones as a second page reached by
            // "btnNext". An even type is given twice, so that its button offers a next page
            // instead of closing.
            const bool isFirst = int(page) % 2 == 0;
            const View popup = isFirst ? Show({page, page}) : Show({TriviaQuestion, page});
            if (!isFirst)
                Click(popup.Find("btnNext"));
            Run(0.5);
        });
    }
}
