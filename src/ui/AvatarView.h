#pragma once
#include "core/BaseLayout.h"

struct CustomizationData;
struct Friend;
struct Player;

// A player's round figure: a photo, an avatar, or one that moves, on the avatar's colour. Made to be filled again and again:
// a photo that arrives late never shows up on the next player.
class AvatarView : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    AvatarView* SetData(const CustomizationData& customization);
    AvatarView* SetData(const Player& player);      // Player() for somebody unknown
    AvatarView* SetData(const Friend& other);
    void SetData(int avatarId);
    void SetData(const Sprite& picture);
    void SetPlainBlue();
    void SetRing(const QColor& color) { setProperty("ring", color); }

    Sprite GetProfileSprite() const;                // what shows for a photo; none for an avatar
    View GetPremiumAvatar() const { return mPremiumAvatar; }
    void DestroyPremiumAvatar() { mPremiumAvatar.Destroy(); }

private:
    void SetBack(int avatarId);

    View imgBack{this, "imgBack"};
    Image imgProfile{this, "imgProfile"};
    View mPremiumAvatar;
    bool mIsPhoto = false;
};
