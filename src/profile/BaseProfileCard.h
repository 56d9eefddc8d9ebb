#pragma once
#include "profile/UserCardCategoryItem.h"

class AvatarView;
enum class LeagueType;
struct FavoriteCategory;
struct SwipeUser;

// What every card of a player shows: figure, cover, name, level, league, and three of his categories.
class BaseProfileCard : public BaseLayout, public ISwipeCardCategoryItemHandler
{
    Q_OBJECT
    QML_ANONYMOUS

public:
    void OnCategoryItemClicked(UserCardCategoryItem*) override {}

protected:
    void ShowPlayer(const SwipeUser& user);
    void SetCategoryItems(const QList<FavoriteCategory>& favorites, bool isFilledUp);      // with any others
    void ShowPhoto();                               // in large, if there is one
    void OpenInstagram() const;

    Widget<AvatarView> avatarView{this, "avatarView"};
    Label txtTrophy{this, "txtTrophy"};
    Button btnInstagram{this, "btnInstagram"};      // hidden while he has no handle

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
