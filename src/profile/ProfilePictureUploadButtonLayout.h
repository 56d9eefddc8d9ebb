#pragma once
#include "core/BaseLayout.h"

enum class ProfileUploadState;

// The button for a photo of the player's own. It also shows how far the upload has come.
class ProfilePictureUploadButtonLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(ProfileUploadState state, const Sprite& pendingPicture);
    Button btnItem{this, "btnItem"};

private:
    View emptyObj{this, "emptyObj"};
    View lockIcon{this, "lockIcon"};
    View gemIcon{this, "gemIcon"};
    View filledObj{this, "filledObj"};
    Image filledImage{this, "filledImage"};
    View pendingObject{this, "pendingObject"};
};
