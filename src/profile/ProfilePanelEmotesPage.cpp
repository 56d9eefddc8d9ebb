#include "profile/ProfilePanelEmotesPage.h"
#include "engine/QmlClass.h"

void ProfilePanelEmotesPage::SetData(const User&, const std::function<void(int)>&)
{
}

void ProfilePanelEmotesPage::UpdateUI()
{
}

QML_CLASS(ProfilePanelEmotesPage)
#include "moc_ProfilePanelEmotesPage.cpp"
