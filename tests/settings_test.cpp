#include "core/App.h"
#include "core/BaseLayout.h"
#include "fixture/GameTest.h"
#include "mainscene/ChangeCountryPopup.h"
#include "mainscene/ContactUsPopup.h"
#include "mainscene/SettingsPanel.h"

class SettingsLook : public GameTest
{
protected:
    void SetUp() override
    {
        GameTest::SetUp();
        OpenEmptyPage();
    }
    void TearDown() override
    {
        App::Destroy(false);
        GameTest::TearDown();
    }
};

TEST_F(SettingsLook, Pages)
{
    App::Instance()->SetParamsData({R"({"is_google_signin_available": true, "social_accounts_default": [{"discord": "d", "facebook": "f", "instagram": "i", "twitter": "t"}]})", 1});
    User me;
    me.nickname = "ceren yıldız";
    me.socialLoginsData.append({SocialPlatformType::FACEBOOK, {}, {}});
    App::Instance()->SetMyUser(me);
    PictureInBothLanguages("settings", [] {
        SettingsPanel::Create(BaseLayout::GetSafeArea())->SetCancelable<SettingsPanel>(true, true, true)->Show(0.5);
        Run(1);
    });
    PictureInBothLanguages("country", [] {
        BaseLayout::CreatePopup<ChangeCountryPopup>(true);
        Run(1);
    });
    PictureInBothLanguages("contact", [] {
        BaseLayout::CreatePopup<ContactUsPopup>(true);
        Run(1);
    });
}
