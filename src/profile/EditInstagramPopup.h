#pragma once
#include "core/Popup.h"

class ProfileCardLayout;
struct User;

// The player sets the handle under which others find him elsewhere.
class EditInstagramPopup : public Popup<EditInstagramPopup>
{
    Q_OBJECT
    QML_ELEMENT

public:
    EditInstagramPopup* SetData(const User& user, ProfileCardLayout* card);
};
