#pragma once
#include "ui/logos/CategoryLogoLayout.h"

// A robot with three blinking lights.
class TechnologyLogoLayout : public CategoryLogoLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    static TechnologyLogoLayout* Create(const View& parent) { return Make<TechnologyLogoLayout>(parent, "TechnologyLogoLayout"); }

protected:
    void OnStart() override;

private:
    ViewList<> rtLights{this, "imgLight"};
};
