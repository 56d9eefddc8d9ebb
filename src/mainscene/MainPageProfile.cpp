#include "mainscene/MainPageProfile.h"
#include "app/App.h"
#include "core/Extension.h"
#include "engine/QmlClass.h"
#include "ui/AvatarView.h"

void MainPageProfile::Refresh()
{
    SetData(App::Instance()->GetMyUser());
    RefreshDots();
}

void MainPageProfile::SetData(const User& user)
{
    txtNickname.SetText(Extension::ToVXUpper(user.nickname));
    txtLevelValue.SetText(QString::number(user.level.level));
    const double whole = user.level.xp_comp + user.level.xp_next;
    imgExperienceProgress.SetValue(whole > 0 ? user.level.xp_comp / whole : 0);
    profilePictureContainer->SetData(user.customization);
    App::Instance()->SetThisCoverImage(imgCover, user.customization);
    if (const CoverImageData* cover = App::Instance()->GetCoverData(user.customization.cover_image)) {
        imgNicknameBg.SetColorHex(cover->color_code);
        imgExperienceInner.SetColorHex(cover->color_code);
        imgExperienceOuter.SetColorHex(cover->second_color_code);
    }
}

void MainPageProfile::RefreshDots()
{
    miniProfileDot.SetActive(App::Instance()->IsDotActiveProfile());
    const App& app = *App::Instance();
    const qsizetype count = app.GetDots(PreferenceKey::DOT_ACTIVE_BOOSTERS).size() + app.GetFriendRequestCount() + app.GetNotifications().size();
    optionsMenuDot.SetActive(count > 0);
    txtOptionsCount.SetText(count > 99 ? "99+" : QString::number(count));
}

QML_CLASS(MainPageProfile)
#include "moc_MainPageProfile.cpp"
