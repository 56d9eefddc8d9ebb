#include "profile/ProfilePanelReactionsPage.h"
#include "engine/QmlClass.h"

void ProfilePanelReactionsPage::SetData(const User&, const std::function<void(int, int)>&)
{
}

void ProfilePanelReactionsPage::UpdateUI()
{
}

QML_CLASS(ProfilePanelReactionsPage)
#include "moc_ProfilePanelReactionsPage.cpp"
