#include "profile/BaseProfileCard.h"
#include "app/AppConfig.h"
#include "app/AppContent.h"
#include "core/Extension.h"
#include "core/SystemUtils.h"
#include "engine/QmlClass.h"
#include "protocol/Player.h"
#include "protocol/ProjectSettings.h"
#include "protocol/SwipeRecords.h"
#include "ui/AvatarView.h"
#include "ui/BigImageLayout.h"

void BaseProfileCard::ShowPlayer(const SwipeUser& user)
{
    avatarView->SetData(user.ToPlayer());
    AppContent::Instance()->SetThisCoverImage(imgCover, user.customization);
    if (const CoverImageData* cover = AppConfig::Instance()->GetCoverData(user.customization.cover_image)) {
        imgCoverBack.SetColorHex(cover->second_color_code);
        avatarView->SetRing(Extension::ToColor(cover->color_code));
    }
    txtName.SetText(user.nickname);
    txtLevel.SetText(QString::number(user.level.level));
    txtTrophy.SetText(QString::number(user.best_trophy));
    SetLeagueType(user.league);
    mInstagramUrl = ProjectSettings::GetInstagramUrl(user.customization.socials.instagram);
    btnInstagram.SetActive(!mInstagramUrl.isEmpty());
}

void BaseProfileCard::SetLeagueType(LeagueType type)
{
    const QList<League>& leagues = AppConfig::Instance()->GetLeaguesConfigData().leagues;
    const Sprite icon = AppContent::GetLeaguesSprites().value(int(type));
    const bool isKnown = !icon.IsNull() && std::any_of(leagues.begin(), leagues.end(), [type](const League& league) { return league.id == int(type); });
    goLeagueContainer.SetActive(isKnown);
    txtLeagueName.SetText(LocalizationManager::GetLeagueString(int(type)));
    imgLeagueIcon.SetSprite(icon);
    imgLeagueBG.SetColor(AppContent::GetLeaguesColors().value(int(type)));
}

// The favourites with the most missed questions. The first category of the catalogue doesn't count, as it is the mix of all others.
void BaseProfileCard::SetCategoryItems(const QList<FavoriteCategory>& favorites, bool isFilledUp)
{
    QList<FavoriteCategory> best;
    std::copy_if(favorites.begin(), favorites.end(), std::back_inserter(best), [](const FavoriteCategory& favorite) {
        return favorite.category_id > 1 && AppConfig::Instance()->GetCategoryById(favorite.category_id);
    });
    std::stable_sort(best.begin(), best.end(), [](const FavoriteCategory& a, const FavoriteCategory& b) { return a.correct - a.total < b.correct - b.total; });
    if (isFilledUp || !best.isEmpty())
        best += GetRandomFavoriteCategories(best, int(categoryItems.size() - best.size()));
    for (int i = 0; i < categoryItems.size(); ++i)
        categoryItems[i]->SetData(i < best.size() ? best[i].category_id : 0, this);
}

void BaseProfileCard::ShowPhoto()
{
    if (const Sprite photo = avatarView->GetProfileSprite(); !photo.IsNull())
        BigImageLayout::Create()->SetData(photo)->Show();
}

void BaseProfileCard::OpenInstagram() const
{
    SystemUtils::OpenURL(mInstagramUrl);
}

QML_CLASS(BaseProfileCard)
#include "moc_BaseProfileCard.cpp"
