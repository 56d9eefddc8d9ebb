#pragma once
#include "app/AppPart.h"
#include "protocol/ClientState.h"
#include "protocol/SwipeRecords.h"
#include "protocol/User.h"
#include "ui/DeltaCurrencyData.h"

struct Reward;

// The signed-in player's record. The replies that change it (purchases, rewards, energy, looks) are applied here, whichever
// screen asked and whether it is still there.
class AppPlayer : public virtual ClientState, public AppPart<AppPlayer>
{
public:
    // Change the held record and say so; don't keep a copy to write it back.
    const User& GetMyUser() const override { return mMyUser ? *mMyUser : GetNobody(); }
    User& GetMyUser();
    void SetMyUser(const User& user, bool setHeaderInstant = false);
    void ChangeBalances(const DeltaCurrencyData& delta);

    SwipeActionType lastSwipeActionType = SwipeActionType::LIKE;

private:
    friend class App;
    friend class AppReplies;
    static const User& GetNobody();

    void ShowProfileImage(ProfileImageType type);
    void Earn(const Reward& reward, const QString& itemName);
    void AddBoughtItem(const Reward& item);
    void SetGems(int gems, const QString& itemName);
    void OnPurchased(const struct PurchaseResponse& reply);
    void OnPurchaseRefused(const QString& error);
    void OnWatchEarnClaimed(const struct ClaimedVideoPromoResponse& reply);
    void OnVideoTicketClaimed(const struct ClaimVideoTicketRewardResponse& reply);
    void OnVideoEnergyClaimed(const struct ClaimVideoEnergyRewardResponse& reply);
    void OnChestClaimed(const struct ClaimDailyChestResponse& reply);
    void OnEnergyBought(const struct BuyEnergyResponse& reply);
    void OnEnergyConsumed(const struct ConsumeEnergyResponse& reply);
    void OnSwipeMore(const struct CurrentGemResponse& reply);
    void OnSwipeAction(const struct SwipeActionResponse& reply);

    std::optional<User> mMyUser;
};
