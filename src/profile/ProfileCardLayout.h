#pragma once
#include "profile/BaseProfileCard.h"
#include "protocol/User.h"

class EditInstagramPopup;

// A player as others see him, on his profile.
class ProfileCardLayout : public BaseProfileCard
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(const User& user);

protected:
    void SetListeners() override;
    void OnEventReceive(int e, const QVariantList& datas) override;

private:
    void ShowStatus();
    void EditInstagram();

    Button btnAvatar{this, "btnAvatar"};
    Button btnEditInstagram{this, "btnEditInstagram"};      // only on the player's own card
    User mUser;
    QPointer<EditInstagramPopup> mEditInstagramPopup;
};
