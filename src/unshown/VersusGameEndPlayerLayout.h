#pragma once
#include "core/BaseLayout.h"

struct Player;

// A player's row in the result of a duel, over the player's cover, for a template that lists the players one below the other.
class VersusGameEndPlayerLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(const Player& player);

private:
    View btnAddFriend{this, "btnAddFriend"};
    View lblInvitationSent{this, "lblInvitationSent"};
    View imgAvatarRing{this, "imgAvatarRing"};
    Image imgCover{this, "imgCover"};
    Label txtNickname{this, "txtNickname"};
    Label txtTrophy{this, "txtTrophy"};
    Label txtScore{this, "txtScore"};
};
