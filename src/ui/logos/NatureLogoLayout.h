#pragma once
#include "ui/logos/CategoryLogoLayout.h"

// A tree; clouds drift over the whole screen.
class NatureLogoLayout : public CategoryLogoLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    static NatureLogoLayout* Create(const View& parent) { return Make<NatureLogoLayout>(parent, "NatureLogo"); }

protected:
    void OnStart() override;
    void PrepareUi() override;

private:
    void SetCloudsVisibility(bool isVisible);
    void StartCloudsAnim();
    void Drift(const View& cloud, double seconds, double delay);

    ViewList<> rtClouds{this, "imgCloud"};
};
