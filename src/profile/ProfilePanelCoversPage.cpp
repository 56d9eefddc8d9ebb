#include "profile/ProfilePanelCoversPage.h"
#include "engine/QmlClass.h"

void ProfilePanelCoversPage::SetData(const User&)
{
}

QML_CLASS(ProfilePanelCoversPage)
#include "moc_ProfilePanelCoversPage.cpp"
