#include "profile/ProfilePanelNew.h"
#include "engine/QmlClass.h"

ProfilePanelNew* ProfilePanelNew::Open(const User& user)
{
    ProfilePanelNew* panel = Create()->SetCancelable(true);
    panel->SetData(user);
    panel->Show();
    return panel;
}

void ProfilePanelNew::SetData(const User&)
{
}

void ProfilePanelNew::OnTrophyRoadProfileUploadClicked()
{
}

QML_CLASS(ProfilePanelNew)
#include "moc_ProfilePanelNew.cpp"
