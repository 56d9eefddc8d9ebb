#include "profile/EditInstagramPopup.h"
#include "engine/QmlClass.h"

EditInstagramPopup* EditInstagramPopup::SetData(const User&, ProfileCardLayout*)
{
    return this;
}

QML_CLASS(EditInstagramPopup)
#include "moc_EditInstagramPopup.cpp"
