#pragma once
#include "core/Popup.h"

class ProfilePanelNew;

// The player changes his nickname, for gems.
class EditProfilePopup : public Popup<EditProfilePopup>
{
    Q_OBJECT
    QML_ELEMENT

public:
    static void Open(ProfilePanelNew* panel);               // which closes when the player goes to the shop
};
