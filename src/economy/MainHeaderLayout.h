#pragma once
#include "core/BaseLayout.h"
#include "protocol/DeltaCurrencyData.h"
#include "protocol/SharedEnums.h"
#include <array>

class TooltipPopup;
struct User;

class IMainHeaderEvent
{
public:
    virtual ~IMainHeaderEvent() = default;
    virtual void OnBuyButtonClicked(CurrencyType currencyType) = 0;
};

// The strip of balances at the top of most screens. After ShowMine it follows the signed-in player by itself and counts
// every change up or down.
class MainHeaderLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void ShowMine();
    // Other numbers; with autoUpdate they stay until the player's balances change.
    void SetData(int trophyValue, int gemCount, int coinCount, int ticketCount, int energyCount, bool autoUpdate);
    void AddListener(IMainHeaderEvent* listener) { mListener = listener; }          // hears the plus buttons; without a listener they open the shop
    void SetLeftContainer(bool isTicket);                   // tickets in place of trophies
    void SetEnergyTimerVisible(bool isVisible);
    void ShowCoinTooltip() { ShowTooltip(COIN); }
    void ShowGemTooltip() { ShowTooltip(GEM); }

    // Icons burst out in the middle of the screen and fly into the balances that grow.
    void UpdateDeltasWithAnim(const DeltaCurrencyData& dcd, std::function<void()> onComplete);
    void StopAnim();                                        // ends the flight at once, without a call of onComplete

    void OnEventReceive(int e, const QVariantList& datas) override;

protected:
    void SetListeners() override;
    void OnUpdate() override;

private:
    enum Balance { TROPHY, GEM, COIN, TICKET, ENERGY };
    using Balances = std::array<int, 5>;
    struct Counter
    {
        Button btnDetail;
        Button btnBuy;
        Label txtCount;
        Image image;
    };

    static Balances BalancesOf(const User& user);
    static Balances BalancesOf(const DeltaCurrencyData& delta);
    static void PlayClaimSound(int balance);
    bool IsOnScreen() const;
    bool IsBehind() const;
    void Write(int balance, int value);
    void Count(int balance, int value);
    void FollowPlayer(bool isInstant);
    void SpendEnergy(int cost);
    void RefreshEnergyTimer(int seconds);
    void ShowTooltip(int balance);

    std::array<Counter, 5> mCounters{{
        {Button{this, "btnTrophyDetail"}, Button{}, Label{this, "txtTrophyValue"}, Image{this, "imgTrophy"}},
        {Button{this, "btnGemsDetail"}, Button{this, "btnBuyGem"}, Label{this, "txtGemCount"}, Image{this, "imgGem"}},
        {Button{this, "btnCoinsDetail"}, Button{this, "btnBuyCoin"}, Label{this, "txtCoinCount"}, Image{this, "imgCoin"}},
        {Button{this, "btnTicketDetail"}, Button{this, "btnBuyTicket"}, Label{this, "txtTicketCount"}, Image{this, "imgTicket"}},
        {Button{this, "btnEnergyDetail"}, Button{this, "btnBuyEnergy"}, Label{this, "txtEnergyCount"}, Image{this, "imgEnergy"}}}};
    View energyTimerContainer{this, "energyTimerContainer"};
    Label txtEnergyTimer{this, "txtEnergyTimer"};
    View rtAnimPanel{this, "rtAnimPanel"};

    Balances mShown{};                          // what the counters show or count to
    IMainHeaderEvent* mListener = nullptr;
    QPointer<TooltipPopup> mTooltip;
    int mTooltipBalance = -1;
    bool mAutoUpdate = false;
    bool mMayHaveChanged = false;               // after news of the balances: the next frame compares them
    Balances mUnseen{};                         // gains that `mShown` leaves out until they are played
    bool mIsEnergyTimerVisible = true;
};
