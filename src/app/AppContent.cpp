/*
 * Finds the pictures for ids and names, and puts a player's avatar and cover into an image. Still
 * pictures come from the bundles by id, moving ones by searching the bundles for a name, and
 * photos and question pictures through RemotePictures. The two methods for a player's look first
 * clear what an earlier call left in the image, then choose between a still and a moving picture.
 * Each lookup has a fallback, so that a missing picture leaves a blank or a plain substitute.
 */
#include "app/AppContent.h"
#include "app/AnalyticsManager.h"
#include "app/App.h"
#include "content/AssetBundleManager.h"
#include "content/RemotePictures.h"
#include "engine/Stage.h"
#include "ui/MovingPicture.h"

namespace {
constexpr int PLAIN_COVER = 1;      // shown when a moving cover is missing

const ContentBundle& Bundle(const AssetBundleType& type)
{
    return AssetBundleManager::Instance()->GetBundle(type);
}

// Searches the bundles in the order given and returns the first sprite whose name fits, so an
// earlier bundle wins when two have the same name.
template <class Fits>
MovingSprite FindMoving(const QList<const AssetBundleType*>& types, Fits fits)
{
    for (const AssetBundleType* type : types) {
        for (const MovingSprite& sprite : Bundle(*type).movingPictures) {
            if (fits(sprite.name))
                return sprite;
        }
    }
    // A null sprite, for which the callers test with IsNull.
    return {};
}

// A call with a QString comes here and not to the template, because a plain function is preferred
// when both fit equally well. The lambda then selects the template.
MovingSprite FindMoving(const QList<const AssetBundleType*>& types, const QString& name)
{
    return FindMoving(types, [&name](const QString& each) { return each == name; });
}

// Holds only addresses, so it doesn't matter whether the bundle types are constructed before this
// list.
const QList<const AssetBundleType*> OFFERS{&AssetBundleType::OFFERS, &AssetBundleType::PROMOS};

// Destroys the moving pictures alone; other children of the image stay.
void RemoveMoving(const Image& image)
{
    for (const View& child : image.Children()) {
        if (qobject_cast<MovingPicture*>(child.Item()))
            child.Destroy();
    }
}

// Shows the moving picture in place of the image's own one.
View PlaceMoving(const Image& image, const MovingSprite& sprite)
{
    // The still picture has to go, or it would show behind the moving one.
    image.SetSprite({});
    // The cast isn't checked: the root of this prefab must remain a MovingPicture.
    auto* picture = static_cast<MovingPicture*>(Stage::Instantiate("Prefabs/Items/MovingPicture", image.Item()));
    // Takes over the image's rounding. An item without this property gives 0.
    picture->SetSprite(sprite, image.Item()->property("cutRadius").toDouble());
    return View(picture);
}
}

// ---- From the bundles

Sprite AppContent::GetAvatarSprite(int id) const
{
    return AssetBundleManager::Instance()->GetAvatarSprite(id);
}

Sprite AppContent::GetCoverSprite(int id) const
{
    return AssetBundleManager::Instance()->GetCoverSprite(id);
}

Sprite AppContent::GetReactionSprite(int reactionId) const
{
    return AssetBundleManager::Instance()->GetReactionSprite(reactionId);
}

QList<Sprite> AppContent::GetMyReactionsSprites() const
{
    QList<Sprite> sprites;
    // A missing reaction stays in the list as a blank, so that the positions match those in the
    // player's customization.
    for (const int id : GetMyUser().customization.reactions)
        sprites.append(GetReactionSprite(id));
    return sprites;
}

QList<Sprite> AppContent::GetEmoteSprites(int emotePackId) const
{
    // Pack ids count from 1 and the list from 0: pack 3 is at index 2. For pack 0 the index is −1,
    // and value() returns an empty list.
    return Bundle(AssetBundleType::EMOTE_PACKS).emotePacks.value(qsizetype(emotePackId) - 1);
}

QList<Sprite> AppContent::GetMyEmoteSprites() const
{
    return GetEmoteSprites(GetMyUser().customization.emote_pack);
}

Sprite AppContent::GetCategoryIcon(int categoryId) const
{
    // The bundle is ordered by bundle_index and not by the category's id. An unknown category and
    // an index without an icon both end in a null sprite, and so in the die.
    const Category* category = App::Instance()->GetCategoryById(categoryId);
    const Sprite icon = category ? Bundle(AssetBundleType::CATEGORY_ICONS).categoryIconSprites.value(category->bundle_index) : Sprite();
    return icon.IsNull() ? Sprites::Get("🎲") : icon;
}

QColor AppContent::GetCategoryColor(int categoryId) const
{
    const Category* category = App::Instance()->GetCategoryById(categoryId);
    const QColor color = category ? Bundle(AssetBundleType::CATEGORY_ICONS).categoryColors.value(category->bundle_index) : QColor();
    // An unknown category or index gives an invalid colour, which is replaced by grey.
    return color.isValid() ? color : QColor("#808080");
}

MovingSprite AppContent::GetPremiumAvatar(int id) const
{
    return FindMoving({&AssetBundleType::AVATARS}, "PremiumAvatar_" + QString::number(id));
}

MovingSprite AppContent::GetPremiumCover(int id)
{
    const MovingSprite cover = FindMoving({&AssetBundleType::COVERS}, "PremiumCover_" + QString::number(id));
    const QString country = LocalizationManager::GetLanguageCode();
    const int version = AssetBundleManager::GetBundleVersion(AssetBundleType::COVERS, country);
    // Asks for the bundle once per version. Say version 7 lacks a cover: the first call stores 7,
    // logs the event and starts the download, and later calls at version 7 just return null. If
    // version 8 lacks it too, there is one more try. Without the stored version, each drawing of
    // the cover would start a download. The exchange comes after IsNull, so a cover that is found
    // doesn't use up the try.
    if (cover.IsNull() && std::exchange(mRefetchedCovers, version) != version) {
        AnalyticsManager::Instance()->LogEvent("premium_cover_not_found", QString("cover_id: %1, country: %2").arg(id).arg(country));
        AssetBundleManager::Instance()->ReDownloadAssetBundle(AssetBundleType::COVERS);
    }
    return cover;
}

MovingSprite AppContent::GetOfferButton(const QString& offerName) const
{
    return FindMoving(OFFERS, offerName + "_offer_button");
}

MovingSprite AppContent::GetOfferShopItem(const QString& offerName) const
{
    return FindMoving(OFFERS, [name = offerName + "_offer_shopitem"](const QString& each) { return each.toLower() == name; });
}

MovingSprite AppContent::GetOfferPopup(const QString& offerName) const
{
    return FindMoving(OFFERS, offerName + "_offer_popup");
}

bool AppContent::DoesPromoPopupExists(const QString& productId) const
{
    const QList<VXProduct>& products = App::Instance()->GetProductsData().products;
    // Both must hold for the same product: the id fits, and its template has a popup picture. An
    // unknown id gives false.
    return std::any_of(products.cbegin(), products.cend(), [&](const VXProduct& product) {
        return product.product_id == productId && !GetOfferPopup(product.templateName).IsNull();
    });
}

// ---- A player's look

View AppContent::ChangeSpriteToPlayerAvatar(const CustomizationData& customizationData, const Image& imageToChange, bool isOnlyProfilePic)
{
    imageToChange.SetActive(true);
    // Images are used again for other players, so the moving picture of the last one has to go
    // before any of the branches below.
    RemoveMoving(imageToChange);
    if (isOnlyProfilePic || customizationData.profile_img_type == ProfileImageType::PROFILE_PICTURE) {
        RemotePictures::Instance()->Show(imageToChange, customizationData.profile_url, RemotePictures::PHOTO);
        return {};
    }
    const Avatar* avatar = App::Instance()->GetAvatarData(customizationData.avatar_id);
    if (avatar && avatar->type == AvatarType::PREMIUM) {
        // A premium avatar whose moving picture is missing falls through to the still picture with
        // the same id.
        if (const MovingSprite premium = GetPremiumAvatar(avatar->id); !premium.IsNull())
            return PlaceMoving(imageToChange, premium);
    }
    imageToChange.SetSprite(GetAvatarSprite(customizationData.avatar_id));
    return {};
}

View AppContent::SetThisCoverImage(const Image& cover, const CustomizationData& customizationData)
{
    cover.SetActive(true);
    RemoveMoving(cover);
    const CoverImageData* data = App::Instance()->GetCoverData(customizationData.cover_image);
    // A cover that isn't in the catalogue is treated as a plain one and looked up by its id.
    if (!data || data->cover_type != CoverImageType::PREMIUM) {
        cover.SetSprite(GetCoverSprite(customizationData.cover_image));
        return {};
    }
    const MovingSprite premium = GetPremiumCover(data->id);
    if (!premium.IsNull())
        return PlaceMoving(cover, premium);
    // Unlike a premium avatar, a premium cover without its moving picture gets the common plain
    // cover, not a still one of its own id.
    cover.SetSprite(GetCoverSprite(PLAIN_COVER));
    return {};
}

void AppContent::SetMyProfilePicture(const User& user, std::function<void(bool)> onComplete)
{
    // The callback is copied into the lambda, since the photo can arrive after this method has
    // returned. It is tested first because calling an empty std::function throws.
    RemotePictures::Instance()->Load(user.customization.profile_url, RemotePictures::PHOTO, [onComplete](const Sprite& photo) {
        if (onComplete)
            onComplete(!photo.IsNull());
    });
}

// ---- Pictures of questions

Sprite AppContent::GetQuestionTexture2D(const QString& url) const
{
    return RemotePictures::Instance()->Find(url, RemotePictures::QUESTION);
}

void AppContent::SetQuestionImageSprite(const Image& image, const QString& url, std::function<void()> onComplete)
{
    // The result is ignored: onComplete means that the attempt is over, not that the picture is
    // there.
    RemotePictures::Instance()->Show(image, url, RemotePictures::QUESTION, [onComplete](bool) {
        if (onComplete)
            onComplete();
    });
}

void AppContent::LoadImageQuestionTextures(std::function<void()> onComplete, std::function<void()> onFail, const Question* question)
{
    QStringList urls;
    // A given question takes precedence over the running match. With neither, the list stays
    // empty.
    if (question)
        urls.append(question->img_url);
    else if (const auto& match = App::Instance()->GetMatchData())
        urls = match->imageUrls;
    RemotePictures::Instance()->LoadAll(urls, RemotePictures::QUESTION, [=](bool areAllThere) {
        // Picks onFail only if a picture is missing and onFail was given. The chosen function may
        // itself be empty, and then nothing is called.
        if (const auto& action = areAllThere || !onFail ? onComplete : onFail)
            action();
    });
}
