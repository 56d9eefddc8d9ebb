#pragma once
#include "core/BaseLayout.h"

class DailyChestButtonLayout;
class MainPageQodLayout;
class MainPageWatchAndEarnLayout;
class MainPageWheelLayout;
class OfferButtonLayout;
struct UserCampaign;

// The buttons in the two columns beside the mode card. Which of them are shown depends on the player; the columns are kept equally long.
class MainPageSideButtons : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    static constexpr int SIDE_BUTTONS_MAX_COUNT = 8;

    void RefreshSideButtons();
    void BalanceSideButtons();
    void RemoveOfferButton(const QString& productId);
    void RefreshLeague();
    void HideShareEarnButton() { btnShareEarn.SetActive(false); }       // the button comes back only when the page is created anew

    Button btnShareEarn{this, "btnShareEarn"};
    Button btnLeaderBoard{this, "btnLeaderBoard"};
    Widget<DailyChestButtonLayout> dailyChestButtonLayout{this, "dailyChestButtonLayout"};
    Widget<MainPageWheelLayout> wheelLayout{this, "wheelLayout"};
    Widget<MainPageQodLayout> qodLayout{this, "qodLayout"};
    Widget<MainPageWatchAndEarnLayout> mWatchAndEarnLayout{this, "mWatchAndEarnLayout"};

private:
    void RefreshOfferButtons();
    void CreateOfferButton(const UserCampaign& campaign);
    static int EnabledChildrenCount(const View& column);
    static View GetLastEnabledChild(const View& column);

    View leftButtons{this, "leftButtons"};
    View rightButtons{this, "rightButtons"};
    Label txtLeagueRank{this, "txtLeagueRank"};
    QList<OfferButtonLayout*> mOfferButtons;
};
