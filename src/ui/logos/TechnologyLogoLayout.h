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
    View rtLight1{this, "imgLight1"};
    View rtLight2{this, "imgLight2"};
    View rtLight3{this, "imgLight3"};
};
