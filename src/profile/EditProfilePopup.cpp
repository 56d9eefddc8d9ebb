#include "profile/EditProfilePopup.h"
#include "engine/QmlClass.h"

void EditProfilePopup::Open(ProfilePanelNew*)
{
    Create()->SetCancelable(true)->Show();
}

QML_CLASS(EditProfilePopup)
#include "moc_EditProfilePopup.cpp"
