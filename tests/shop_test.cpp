#include "fixture/SignedInGame.h"
#include "mainscene/PageViewLayout.h"
#include "shop/ShopItemLayout.h"
#include "shop/ShopPageController.h"

class Shop : public SignedInGame
{
protected:
    void SetUp() override
    {
        SignedInGame::SetUp();
        ASSERT_TRUE(LoadBundles());
    }
    static View Open()
    {
        PageViewLayout::DEFAULT_SELECTED_MENU_TYPE = MainPageMenuType::MARKET;
        StartScene(Scenes::MAIN);
        return PageViewLayout::Instance()->GetPage(MainPageMenuType::MARKET);
    }
};

TEST_F(Shop, Pictures)
{
    for (const char* country : {"TR", "US"}) {
        SetLanguage(country);
        const ScrollView area(Open().Find("srContent"));
        for (int i = 0; i < 4; ++i) {
            area.SetNormalizedPosition(1 - i / 3.0);
            Run(0.2);
            Picture(QString("shop_%1_%2").arg(country).arg(i));
        }
    }
}
