#include "engine/Stage.h"
#include "fixture/SignedInGame.h"
#include "progress/LeaguesPanel.h"

class Leagues : public SignedInGame
{
protected:
    static View Scene() { return View(Stage::SceneLayer()); }
};

// ---- All leagues

TEST_F(Leagues, EachTellsWhatItsWinnerEarns)
{
    for (const QString country : {"US", "TR"}) {
        SetLanguage(country);
        const View panel = Open<LeaguesPanel>([](auto* leagues) { leagues->SetData(LeagueType::PROFESSOR); });
        Picture("leagues_" + country.toLower());
        const View mine = panel.Find("mLeaguesSelectionButtonLayouts").Parent().Children().value(3);
        EXPECT_EQ(mine.Find("imgBaseBg").Color(), QColor("#FFE32A"));
        EXPECT_EQ(Label(mine.Find("txtAmount")).Text(), "60");
        Click(mine.Find("btnReward"));
        Run(0.5);
        const View tooltip = Scene().Find("TooltipPopup");
        EXPECT_EQ(Label(tooltip.Find("txtTooltip")).Text(), country == "TR" ? "60 elmas" : "60 gems");
        Click(panel.Find("btnClose"));
        Run(1);
        EXPECT_TRUE(panel.IsNull());
        EXPECT_TRUE(tooltip.IsNull());
    }

    app->SetLeaguesConfigData({});
    const View panel = Open<LeaguesPanel>([](auto* leagues) { leagues->SetData(LeagueType::NONE); });
    EXPECT_FALSE(panel.Find("btnReward").IsActive());
}
