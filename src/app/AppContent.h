#pragma once
#include "app/AppPart.h"
#include "content/ContentBundle.h"
#include "engine/Views.h"
#include "protocol/ClientState.h"

struct CustomizationData;
struct Question;
struct User;

// The application object's pictures: those that are built into the game, those that come with the content bundles, and
// those that are downloaded one by one.
class AppContent : public virtual ClientState, public AppPart<AppContent>
{
public:
    // ---- Built in
    static QList<Sprite> GetLeaguesSprites();               // by LeagueType
    static QList<QColor> GetLeaguesColors();
    static QList<Sprite> GetCurrencySprites();              // by CurrencyType; 2 is the trophy
    static QList<Sprite> GetShopCoinSprites();              // one coin, then larger and larger piles
    static QList<Sprite> GetShopGemSprites();
    static QList<Sprite> GetShopTicketSprites();
    static QList<Sprite> GetFriendlyBetSprites();           // by FriendlyBetType
    static QList<Sprite> GetIdleBoosterSprites();           // a booster's picture is at its id − 1
    static QList<Sprite> GetGreyBoosterSprites();
    static Sprite GetBoosterSprite(int boosterId);          // empty for an unknown id

    // ---- From the bundles. A missing avatar, cover or reaction is a blank picture.
    Sprite GetAvatarSprite(int id) const;
    Sprite GetCoverSprite(int id) const;
    Sprite GetReactionSprite(int reactionId) const override;
    QList<Sprite> GetMyReactionsSprites() const;
    QList<Sprite> GetEmoteSprites(int emotePackId) const override;
    QList<Sprite> GetMyEmoteSprites() const;
    Sprite GetCategoryIcon(int categoryId) const;           // a die for a category without an icon
    QColor GetCategoryColor(int categoryId) const;          // for questions, boards, rooms and profiles: from server/data/bundles/category_icons.json
    MovingSprite GetPremiumAvatar(int id) const;            // null when it is missing, like the pictures below
    MovingSprite GetPremiumCover(int id);
    MovingSprite GetOfferButton(const QString& offerName) const;        // offerName: VXProduct::templateName
    MovingSprite GetOfferShopItem(const QString& offerName) const;
    MovingSprite GetOfferPopup(const QString& offerName) const;
    bool DoesPromoPopupExists(const QString& productId) const;

    // ---- A player's look. An image that is used again shows the last player it was set to, even if the photo of an earlier one comes late.
    // A moving picture lies in the image until the next call; it is returned, so that a caller can remove it earlier.
    View ChangeSpriteToPlayerAvatar(const CustomizationData& customizationData, const Image& imageToChange, bool isOnlyProfilePic = false);
    View SetThisCoverImage(const Image& cover, const CustomizationData& customizationData);
    void SetMyProfilePicture(const User& user, std::function<void(bool isThere)> onComplete);      // loads the photo, so that it shows at once later

    // ---- Pictures of questions
    Sprite GetQuestionTexture2D(const QString& url) const;  // empty until the picture has arrived
    bool IsQuestionTextureLoaded(const QString& url) const { return !GetQuestionTexture2D(url).IsNull(); }
    void SetQuestionImageSprite(const Image& image, const QString& url, std::function<void()> onComplete = {});
    // Loads the pictures of the running match, or of `question`. If some are missing, calls `onFail`, or `onComplete` when that isn't given.
    void LoadImageQuestionTextures(std::function<void()> onComplete, std::function<void()> onFail = {}, const Question* question = nullptr);

private:
    int mRefetchedCovers = 0;       // the version of the bundle that was loaded again because a cover was missing
};
