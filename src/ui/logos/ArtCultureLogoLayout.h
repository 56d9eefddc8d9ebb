#pragma once
#include "ui/logos/CategoryLogoLayout.h"

// A portrait whose eyes look about.
class ArtCultureLogoLayout : public CategoryLogoLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    static ArtCultureLogoLayout* Create(const View& parent) { return Make<ArtCultureLogoLayout>(parent, "ArtCultureLogo"); }

protected:
    void OnStart() override;

private:
    void Look(double aside, double delay);

    View rtEyeLeft{this, "imgEyeLeft"};
    View rtEyeRight{this, "imgEyeRight"};
    double mLeftEyePositionX = 0, mRightEyePositionX = 0;
};
