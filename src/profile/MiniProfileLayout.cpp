#include "profile/MiniProfileLayout.h"
#include "app/AppConfig.h"
#include "app/AppContent.h"
#include "core/Extension.h"
#include "engine/QmlClass.h"
#include "protocol/User.h"
#include "ui/AvatarView.h"

void MiniProfileLayout::SetData(const User& user)
{
    avatarView->SetData(user.customization);
    AppContent::Instance()->SetThisCoverImage(imgCover, user.customization);
    if (const CoverImageData* cover = AppConfig::Instance()->GetCoverData(user.customization.cover_image))
        imgCoverBack.SetColorHex(cover->second_color_code);
    txtNickname.SetText(Extension::ToVXUpper(user.nickname));
    txtCoin.SetText(Extension::GetCurrencyFormattedValue(user.coinCount));
    txtLevel.SetText(QString::number(user.level.level));
}

QML_CLASS(MiniProfileLayout)
#include "moc_MiniProfileLayout.cpp"
