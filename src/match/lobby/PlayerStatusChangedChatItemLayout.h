#pragma once
#include "core/BaseLayout.h"

class AvatarView;
struct Player;

// Tells in a lobby's chat who has come or gone.
class PlayerStatusChangedChatItemLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(const Player& player, const QString& info, bool isJoined);

private:
    Widget<AvatarView> imgProfile{this, "imgProfile"};
    View imgBackground{this, "imgBackground"};
    Label txtInfo{this, "txtInfo"};
};
