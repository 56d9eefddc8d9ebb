#pragma once
#include "core/BaseLayout.h"

class AvatarView;
struct Player;

// The card of one player in the search. Until he is found, made-up names and avatars run through it.
class OpponentProfileLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void StartSearchAnimation();
    void SetPlayer(const Player& player);
    bool IsFound() const { return mIsFound; }

private:
    Label txtOpponentNames{this, "txtOpponentNames"};
    Label txtTrophy{this, "txtTrophy"};
    Widget<AvatarView> avtProfile{this, "avtProfile"};
    View imgSearch{this, "imgSearch"};
    View imgCheck{this, "imgCheck"};
    bool mIsFound = false;
};
