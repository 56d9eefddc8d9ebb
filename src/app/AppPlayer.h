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

// The signed-in player's record. It holds what the server said, at once: every reply that changes it is applied here,
// whichever screen asked and whether that is still there. Screens show it. One that plays a gain later (a wheel that turns, a
// card to be picked) keeps an UnseenGain meanwhile and then sends ANIMATE_HEADER_WITH_ANIM_EVENT; nobody adds it once more.
class AppPlayer : public virtual ClientState, public AppPart<AppPlayer>
{
public:
    const User& GetMyUser() const override { return mMyUser ? *mMyUser : GetNobody(); }
    User& GetMyUser();                                  // who changes it this way calls TellMyUser when he is done
    void ChangeMyUser(const std::function<void(User&)>& change, bool setHeaderInstant = false);
    void TellMyUser(bool setHeaderInstant = false);
    void SetMyUser(const User& user, bool setHeaderInstant = false);        // another record, as the server sent it
    void OnPriceBooked();                               // by the client itself, as the answer doesn't tell the balance
    void SetBalances(int coins, int gems);              // as the server told them with a step that may have cost something

    static DeltaCurrencyData GetGain(const Reward& reward);        // in the balances, if it is of that kind
    const DeltaCurrencyData& GetLastGain() const { return mLastGain; }      // what the last reward has brought: full energy stays as it is
    void OnLeagueRewardShown(const LeagueReward& shown); // its numbers wait for that
    void ChangeSocials(const Socials& socials);         // asks the server, whose answer doesn't repeat them

    void UploadPicture(const QImage& picture);          // of himself; he is told what has become of it, wherever he is then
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
    User mToldUser;                                     // his balances, as the screens heard them last
    Socials mRequestedSocials;
    bool mIsUploadingPicture = false, mIsUploadOvertaken = false;       // by a record that may know its outcome
    bool mIsAnswerMissed = false;                       // somebody was told so, and it may still come over this connection
    std::shared_ptr<UnseenGain> mUnseenLeagueReward;
};
