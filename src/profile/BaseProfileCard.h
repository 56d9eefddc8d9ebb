#pragma once
#include "profile/UserCardCategoryItem.h"

class AvatarView;
enum class LeagueType;
struct FavoriteCategory;
struct SwipeUser;

// What every card of a player shows: avatar, cover, name, level, league, and three categories.
class BaseProfileCard : public BaseLayout, public ISwipeCardCategoryItemHandler
{
    Q_OBJECT
    QML_ANONYMOUS

public:
    void OnCategoryItemClicked(UserCardCategoryItem*) override {}

protected:
    void ShowPlayer(const SwipeUser& user);
    // Random categories fill up the free places. isFilledUp: also for a player without favourites.
    void SetCategoryItems(const QList<FavoriteCategory>& favorites, bool isFilledUp);
    void ShowPhoto();                               // opens the player's photo in large, if he has one
    void OpenInstagram() const;

    Widget<AvatarView> avatarView{this, "avatarView"};
    Label txtTrophy{this, "txtTrophy"};
    Button btnInstagram{this, "btnInstagram"};      // hidden for a player without a handle

private:
    void SetLeagueType(LeagueType type);

    View imgCoverBack{this, "imgCoverBack"};
    Image imgCover{this, "imgCover"};
    Label txtName{this, "txtName"};
    Label txtLevel{this, "txtLevel"};
    View goLeagueContainer{this, "goLeagueContainer"};
    Image imgLeagueIcon{this, "imgLeagueIcon"};
    View imgLeagueBG{this, "imgLeagueBG"};
    Label txtLeagueName{this, "txtLeagueName"};
    ViewList<Widget<UserCardCategoryItem>> categoryItems{this, "categoryItems"};
    QString mInstagramUrl;
};
