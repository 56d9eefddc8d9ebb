#include "progress/LeaderboardMiniProfileLayout.h"
#include "app/AppConfig.h"
#include "app/AppContent.h"
#include "core/Extension.h"
#include "engine/QmlClass.h"
#include "ui/AvatarView.h"

void LeaderboardMiniProfileLayout::SetData(const TopListUser& data, bool isLeague)
{
    mData = data;
    const Friend player = data.profile.value_or(Friend());
    ShowLook(player.customization);
    txtNickname.SetText(Extension::ToVXUpper(player.nickname));
    txtLevel.SetText(QString::number(data.rank + 1));
    txtCurrencyCount.SetText(GetCultureInfo().toString(isLeague ? data.delta_trophy : data.trophy));
    ShowBox(isLeague);
    View(this).SetProperty("isMine", IsMine());
}

void LeaderboardMiniProfileLayout::ShowLook(const CustomizationData& customization)
{
    avatar->SetData(customization);
    AppContent::Instance()->SetThisCoverImage(imgCover, customization);
    if (const CoverImageData* cover = AppConfig::Instance()->GetCoverData(customization.cover_image)) {
        avatar->SetRing(Extension::ToColor(cover->color_code));
        imgCoverBack.SetColorHex(cover->second_color_code);
    }
}

QML_CLASS(LeaderboardMiniProfileLayout)
#include "moc_LeaderboardMiniProfileLayout.cpp"
