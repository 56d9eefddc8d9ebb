#pragma once
#include "core/BaseLayout.h"

class AvatarView;
struct User;

// The strip above the pages of the player's own profile: his avatar, cover and name, with a button to change each.
class MiniProfileLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(const User& user);

    Button profileImageButton{this, "profileImageButton"};
    Button coverImageButton{this, "coverImageButton"};
    Button btnEdit{this, "btnEdit"};

private:
    Widget<AvatarView> avatarView{this, "avatarView"};
    View imgCoverBack{this, "imgCoverBack"};
    Image imgCover{this, "imgCover"};
    Label txtNickname{this, "txtNickname"};
    Label txtCoin{this, "txtCoin"};
    Label txtLevel{this, "txtLevel"};
};
