#pragma once
#include "core/Popup.h"

struct Avatar;

// An avatar's story. It has three parts, with "---" between them: a date, what the avatar is like, and a fact to know.
class AvatarDetailPopup : public Popup<AvatarDetailPopup>
{
    Q_OBJECT
    QML_ELEMENT

public:
    AvatarDetailPopup* SetData(const Avatar* avtData);      // null: an avatar that is in no catalogue

private:
    Image imgAvatarTop{this, "imgAvatarTop"};
    View imgTopBack{this, "imgTopBack"};
    View imgBotBack{this, "imgBotBack"};
    Label txtName{this, "txtName"};
    Label txtDate{this, "txtDate"};
    Label txtDesc{this, "txtDesc"};
    View imgSplitter{this, "imgSplitter"};
    Image imgAvatar{this, "imgAvatar"};
    View imgAvatarBack{this, "imgAvatarBack"};
    Label txtDidYouKnow{this, "txtDidYouKnow"};
};
