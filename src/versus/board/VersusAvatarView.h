#pragma once
#include "ui/AvatarView.h"

// A player's small avatar beside a question, with a ring while it is his turn.
class VersusAvatarView : public AvatarView
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(const Player& player, bool isMyTurn);

private:
    View imgRoot{this, "imgRoot"};          // the ring
};
