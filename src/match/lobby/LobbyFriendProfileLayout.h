#pragma once
#include "core/BaseLayout.h"

class AvatarView;
struct Friend;

// A seat of a lobby: a player, or the ring that waits for one.
class LobbyFriendProfileLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(const Friend& player);
    void Free() { btnProfile.SetActive(false); }

protected:
    void SetListeners() override;

private:
    Button btnProfile{this, "btnProfile"};
    Label txtNickname{this, "txtNickname"};
    Widget<AvatarView> imgProfile{this, "imgProfile"};
    QString mUid;
};
