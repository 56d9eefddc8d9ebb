#pragma once
#include "profile/LookCell.h"

struct Avatar;

// A cell with a picture that can stand for the player: an avatar, or his own photo.
class AvatarSelectionLayout : public LookCell
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(bool isMe, const Avatar& avatar, bool active, const Action& onAvatarSelected);
    void SetPhoto(const QString& url, bool active, const Action& onPhotoSelected);

private:
    View imgAvatarBack{this, "imgAvatarBack"};
    Image imgAvatar{this, "imgAvatar"};
};
