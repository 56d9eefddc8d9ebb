#include "startup/AccountSelectionPopup.h"
#include "engine/QmlClass.h"
#include "protocol/Friend.h"
#include "protocol/User.h"

AccountSelectionPopup* AccountSelectionPopup::SetData(const User& oldUser, const Friend& newUser, SocialPlatformType platformType, IAccountItemEvent* listener)
{
    mAccount1->AddListener(listener)
        ->SetData(oldUser.uid, oldUser.nickname, oldUser.customization, oldUser.trophyCount, oldUser.coinCount, platformType);
    mAccount2->AddListener(listener)
        ->SetData(newUser.uid, newUser.nickname, newUser.customization, newUser.trophy, newUser.coin, platformType);
    return this;
}

QML_CLASS(AccountSelectionPopup)
#include "moc_AccountSelectionPopup.cpp"
