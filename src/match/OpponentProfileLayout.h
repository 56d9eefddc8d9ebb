#pragma once
#include "core/BaseLayout.h"
#include "engine/Tween.h"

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
    void StopAnimations();
    void RunReel();
    void DrawLots(int i);
    void PlaceReel(double turn);

    ViewList<Label> txtOpponentNames{this, "txtOpponentNames"};             // two: the first is in view, the second rolls in
    ViewList<Widget<AvatarView>> imgAvatars{this, "imgAvatars"};
    View mSearchIcon{this, "mSearchIcon"};                                  // everything that shows only while searching
    View imgSearch{this, "imgSearch"};
    View mFound{this, "mFound"};
    Label txtNickname{this, "txtNickname"};
    View imgNicknameBg{this, "imgNicknameBg"};
    Label txtTrophy{this, "txtTrophy"};
    Widget<AvatarView> avtProfile{this, "avtProfile"};
    View coverHolder{this, "coverHolder"};
    Image imgCover{this, "imgCover"};
    View imgCheck{this, "imgCheck"};
    bool mIsFound = false;
    TweenId mReel = 0, mSearch = 0;
};
