#pragma once
#include "ui/logos/SportLogoLayout.h"

// The bouncing ball of SportLogoLayout, with another picture.
class Sport2LogoLayout : public SportLogoLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    static Sport2LogoLayout* Create(const View& parent) { return Make<Sport2LogoLayout>(parent, "SportLogo"); }
};
