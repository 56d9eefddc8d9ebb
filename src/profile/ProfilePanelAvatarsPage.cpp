#include "profile/ProfilePanelAvatarsPage.h"
#include "engine/QmlClass.h"

void ProfilePanelAvatarsPage::SetData(const User&)
{
}

void ProfilePanelAvatarsPage::OnProfileUploadSelected()
{
}

void ProfilePanelAvatarsPage::UploadScreen()
{
}

void ProfilePanelAvatarsPage::GoToShop(CurrencyType)
{
}

void ProfilePanelAvatarsPage::GoToTrophyRoad()
{
}

QML_CLASS(ProfilePanelAvatarsPage)
#include "moc_ProfilePanelAvatarsPage.cpp"
