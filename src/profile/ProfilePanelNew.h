#pragma once
#include "core/Panel.h"

struct User;

// A player's profile: the signed-in player's own, with the pages on which he changes his look, or that of another one.
class ProfilePanelNew : public Panel<ProfilePanelNew>
{
    Q_OBJECT
    QML_ELEMENT

public:
    static ProfilePanelNew* Open(const User& user);         // in place of the one that is open
    void SetData(const User& user);
    void OnTrophyRoadProfileUploadClicked();                // the way to a picture of one's own
};
