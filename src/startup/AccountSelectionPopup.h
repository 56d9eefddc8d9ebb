#pragma once
#include "core/Popup.h"
#include "startup/AccountItemLayout.h"

struct Friend;
struct User;

// Lets the player choose between the account of this device and the one to which a social sign-in already belongs. It stays open
// after the choice: the listener decides what follows.
class AccountSelectionPopup : public Popup<AccountSelectionPopup>
{
    Q_OBJECT
    QML_ELEMENT

public:
    AccountSelectionPopup* SetData(const User& oldUser, const Friend& newUser, SocialPlatformType platformType, IAccountItemEvent* listener);

private:
    Widget<AccountItemLayout> mAccount1{this, "mAccount1"};
    Widget<AccountItemLayout> mAccount2{this, "mAccount2"};
};
