#pragma once
#include "ui/AvatarView.h"

// An AvatarView that code creates when it is needed, as wide as its parent.
class AvatarLayout : public AvatarView
{
    Q_OBJECT
    QML_ELEMENT

public:
    static AvatarLayout* Create(const View& parent, const CustomizationData& customization);
    bool IsFree() const { return isFree; }          // every player has this avatar

private:
    bool isFree = false;
};
