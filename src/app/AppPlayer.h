#pragma once
#include "app/AppPart.h"
#include "protocol/ClientState.h"
#include "protocol/DeltaCurrencyData.h"
#include "protocol/SwipeRecords.h"
#include "protocol/User.h"

class QImage;
class UnseenGain;
struct Reward;
struct TrophyRoadItemData;

// The signed-in player's record. Every reply that changes it is applied here at once, whichever screen has asked and even if that is
// gone. Screens only show the record. A screen that plays a gain later (a wheel that turns, a card to be picked) keeps an UnseenGain
// until then and sends ANIMATE_HEADER_WITH_ANIM_EVENT; it doesn't add the gain once more.
class AppPlayer : public virtual ClientState, public AppPart<AppPlayer>
{
public:
    const User& GetMyUser() const override { return mMyUser ? *mMyUser : GetNobody(); }
    User& GetMyUser();                                  // call TellMyUser after changing it
    void ChangeMyUser(const std::function<void(User&)>& change, bool setHeaderInstant = false);
    void TellMyUser(bool setHeaderInstant = false);
    void SetMyUser(const User& user, bool setHeaderInstant = false);        // replaces the whole record
    void OnPriceBooked();                               // call it when the client itself has taken a price off: the answer carries no balance
    void SetBalances(int coins, int gems);              // the new balances, from a reply to a step that may have cost something

    static DeltaCurrencyData GetGain(const Reward& reward);        // what the reward adds to the balances; nothing for an item
    const DeltaCurrencyData& GetLastGain() const { return mLastGain; }      // what the last reward has really added: energy stops at its limit
    void OnLeagueRewardShown(const LeagueReward& shown); // from now on the balances on the screen include the reward
    void ChangeSocials(const Socials& socials);         // asks the server, whose answer doesn't repeat them

    void UploadPicture(const QImage& picture);          // the player's photo; an alert tells the result, whatever screen is open then
    bool IsUploadingPicture() const { return mIsUploadingPicture; }

    SwipeActionType lastSwipeActionType = SwipeActionType::LIKE;

private:
    friend class App;
    friend class AppReplies;
    static const User& GetNobody();

    // ---- Rewards (AppPlayerRewards.cpp)
    DeltaCurrencyData Add(const Reward& reward, const QString& itemName);
    DeltaCurrencyData Earn(const Reward& reward, const QString& itemName);
    void AddItem(ItemType type, int id);
    static DeltaCurrencyData GetGain(const LeagueReward& reward);
    std::shared_ptr<UnseenGain> SetUnseen(const DeltaCurrencyData& gain);
    void SetAndShow(const DeltaCurrencyData& gain);
    void OnWatchEarnClaimed(const struct ClaimedVideoPromoResponse& reply);
    void OnVideoTicketClaimed(const struct ClaimVideoTicketRewardResponse& reply);
    void OnVideoEnergyClaimed(const struct ClaimVideoEnergyRewardResponse& reply);
    void OnShareRewardClaimed(const struct ClaimShareRewardResponse& reply);
    void OnRateRewardClaimed(const struct ClaimRateRewardResponse& reply);
    void OnMultiplierClaimed(const struct ClaimMultipliedRewardResponse& reply);
    void OnChestClaimed(const struct ClaimDailyChestResponse& reply);
    void OnWheelRewardClaimed(const struct SpinWheelResponse& reply);
    void OnQodRewardClaimed(const struct QuestionOfTheDayClaimRewardResponse& reply);
    void OnLevelUp(const struct LevelUpResponse& reply);
    void OnTrophyRoadClaimed(const struct ClaimTrophyRoadRewardResponse& reply);

    // ---- Purchases and balances whose new amount the server tells (AppPlayerEconomy.cpp)
    void OnPurchased(const struct PurchaseResponse& reply);
    bool UseUp(const QString& productId);
    void OnPurchaseRefused(const QString& error);
    void OnEnergyBought(const struct BuyEnergyResponse& reply);
    void SetEnergy(int energy, double lastEnergyAt);
    int SetGems(int gems, const QString& itemName);
    void OnBoosterUsed(const struct PlayerUsedBoosterResponse& reply);
    void OnSwipeMore(const struct CurrentGemResponse& reply);
    void OnSwipeAction(const struct SwipeActionResponse& reply);

    // ---- Names and looks (AppPlayerLook.cpp)
    void Wear(ItemType type, int id);
    void ShowProfileImage(ProfileImageType type);
    void OnCoverChanged(const struct ChangeCoverImageResponse& reply);
    void OnNicknameChanged(const struct ChangeNicknameResponse& reply);
    void OnSocialsChanged();
    void OnPictureUploaded(const struct UplooadProfileResponse& reply);

    std::optional<User> mMyUser;
    DeltaCurrencyData mLastGain;
    User mToldUser;                                     // holds the balances that the screens heard last
    Socials mRequestedSocials;
    bool mIsUploadingPicture = false, mIsUploadOvertaken = false;       // mIsUploadOvertaken: a profile came during the upload, and may already hold its result
    bool mIsAnswerMissed = false;                       // an answer was given up, but may still come over this connection
    std::shared_ptr<UnseenGain> mUnseenLeagueReward;
};
