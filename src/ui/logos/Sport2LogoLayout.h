#pragma once
#include "ui/logos/SportLogoLayout.h"

// The same with another ball.
class Sport2LogoLayout : public SportLogoLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    static Sport2LogoLayout* Create(const View& parent) { return Make<Sport2LogoLayout>(parent, "SportLogo"); }
};
