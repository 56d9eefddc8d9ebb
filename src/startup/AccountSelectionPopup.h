#pragma once
#include "startup/AccountItemLayout.h"

struct Friend;
struct User;

// Lets the player choose between the account of this device and the one to which a social sign-in already belongs. It stays open
// after the choice: the listener decides what follows.
class AccountSelectionPopup : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    static AccountSelectionPopup* Create(const View& parent);

    AccountSelectionPopup* SetData(const User& oldUser, const Friend& newUser, SocialPlatformType platformType, IAccountItemEvent* listener);

    void Show(double time = 0.5) override;
    void Hide(bool willItBeDestroyed = true) override;

protected:
    void OnAwake() override;
    void OnPointerDown(QPointF worldPosition) override;

private:
    View mAccount1{this, "mAccount1"};
    View mAccount2{this, "mAccount2"};
};
