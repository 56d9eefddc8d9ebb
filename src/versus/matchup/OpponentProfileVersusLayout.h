#pragma once
#include "core/BaseLayout.h"

class AvatarView;
struct Player;

// One of the two sides before a duel: a player on his cover. Until an opponent is found, the empty place pulses.
class OpponentProfileVersusLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void StartSearchAnimation();
    void SetPlayer(const Player& player);

protected:
    void OnAwake() override;

private:
    View emptyCG{this, "emptyCG"};              // shown while an opponent is searched for
    View emptyBG{this, "emptyBG"};
    View mFound{this, "mFound"};
    View coverHolder{this, "coverHolder"};
    Image imgCover{this, "imgCover"};
    Widget<AvatarView> avtProfile{this, "avtProfile"};
    Label txtNickname{this, "txtNickname"};
};
