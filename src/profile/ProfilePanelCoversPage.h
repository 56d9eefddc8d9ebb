#pragma once
#include "profile/LookPage.h"

// The covers that a player may use.
class ProfilePanelCoversPage : public LookPage
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(const User& user) { SetUser(user); }

protected:
    void UpdateUI() override;

private:
    View mCoverRef{this, "mCoverRef"};
};
