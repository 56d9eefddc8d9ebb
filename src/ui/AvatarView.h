#pragma once
#include "core/BaseLayout.h"

struct CustomizationData;
struct Friend;
struct Player;

// A player's round picture: a photo, an avatar or a moving avatar, on the avatar's colour. SetData may be called again for another
// player, as in the rows of a list: a photo of the former player that arrives late isn't shown.
class AvatarView : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    AvatarView* SetData(const CustomizationData& customization);
    AvatarView* SetData(const Player& player);      // a default Player shows somebody unknown
    AvatarView* SetData(const Friend& other);
    void SetData(int avatarId);
    void SetData(const Sprite& picture);
    void SetPlainBlue();
    void SetRing(const QColor& color) { setProperty("ring", color); }

    Sprite GetProfileSprite() const;                // the photo, or its placeholder until it has arrived; null for an avatar
    View GetPremiumAvatar() const { return mPremiumAvatar; }
    void DestroyPremiumAvatar() { mPremiumAvatar.Destroy(); }

private:
    void SetBack(int avatarId);

    View imgBack{this, "imgBack"};
    Image imgProfile{this, "imgProfile"};
    View mPremiumAvatar;
    bool mIsPhoto = false;
};
