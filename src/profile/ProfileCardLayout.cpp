#include "profile/ProfileCardLayout.h"
#include "engine/QmlClass.h"

void ProfileCardLayout::SetData(const User&)
{
}

QML_CLASS(ProfileCardLayout)
#include "moc_ProfileCardLayout.cpp"
