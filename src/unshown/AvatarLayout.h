#pragma once
#include "ui/AvatarView.h"

// A figure that is made when it is needed, and fills its parent's width.
class AvatarLayout : public AvatarView
{
    Q_OBJECT
    QML_ELEMENT

public:
    static AvatarLayout* Create(const View& parent, const CustomizationData& customization);
    bool IsFree() const { return isFree; }          // whether every player has the avatar

private:
    bool isFree = false;
};
