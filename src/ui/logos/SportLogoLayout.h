#pragma once
#include "ui/logos/CategoryLogoLayout.h"

// A ball that bounces.
class SportLogoLayout : public CategoryLogoLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    static SportLogoLayout* Create(const View& parent) { return Make<SportLogoLayout>(parent, "SportLogo"); }

protected:
    void OnStart() override;

private:
    void StartBallAnim();

    View rtBall{this, "imgBall"};
    View rtBallShadow{this, "imgBallShadow"};
};
