#include "fixture/ContentGame.h"
#include "startup/AccountSelectionPopup.h"

// ---- Two accounts for one sign-in

class AccountChoice : public ContentGame, public IAccountItemEvent
{
protected:
    void OnAccountConnectClicked(const QString& uid, SocialPlatformType platformType) override { chosen = {uid, platformType}; }

    AccountSelectionPopup* Open()
    {
        User me;
        me.uid = "me";
        me.nickname = "Işıl Ağaoğlu";
        me.customization.avatar_id = 2;
        me.trophyCount = 40;
        me.coinCount = 250;
        Friend other;
        other.uid = "other";
        other.nickname = "OĞUZHAN BÜYÜKÇELEBİOĞLU";
        other.customization.avatar_id = 21;
        other.trophy = 2480;
        other.coin = 12345;
        AccountSelectionPopup* popup = AccountSelectionPopup::Create(BaseLayout::GetSafeArea());
        popup->SetCancelable<AccountSelectionPopup>(true)->SetData(me, other, SocialPlatformType::GOOGLE, this)->Show();
        Run(1);
        return popup;
    }

    std::pair<QString, SocialPlatformType> chosen;
};

TEST_F(AccountChoice, TellsWhichAccountAndStaysUntilItIsClosed)
{
    QPointer<AccountSelectionPopup> popup = Open();
    for (const auto& [card, uid] : {std::pair("mAccount1", "me"), std::pair("mAccount2", "other")}) {
        Click(View(popup).Find(card).Find("btnConnect"));
        EXPECT_EQ(chosen, std::pair(QString(uid), SocialPlatformType::GOOGLE));
    }
    EXPECT_EQ(Label(View(popup).Find("mAccount2").Find("txtCoinCount")).Text(), "12.3K");
    ClickAt({0, 0});
    Run(1);
    ASSERT_TRUE(popup) << "a tap in the box";
    ClickAt({0, 900});
    Run(1);
    EXPECT_FALSE(popup);
}

TEST_F(AccountChoice, Pictures)
{
    LoadBundles();
    PictureInBothLanguages("account_choice", [this] { Open(); });
}
