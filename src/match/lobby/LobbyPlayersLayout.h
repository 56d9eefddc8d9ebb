#pragma once
#include "core/BaseLayout.h"

class LobbyFriendProfileLayout;
struct LobbyData;

// The seats of a lobby, in the order in which the players came. A tap on another player asks for his profile.
class LobbyPlayersLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(const LobbyData& lobby);
    bool AmIOwner() const { return mAmIOwner; }
    bool IsFull() const { return mIsFull; }

private:
    ViewList<Widget<LobbyFriendProfileLayout>> mFriendItems{this, "mFriendItem"};
    bool mAmIOwner = false;
    bool mIsFull = false;
};
