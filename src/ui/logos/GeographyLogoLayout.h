#pragma once
#include "ui/logos/CategoryLogoLayout.h"

// A globe that is spun now and then.
class GeographyLogoLayout : public CategoryLogoLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    static GeographyLogoLayout* Create(const View& parent) { return Make<GeographyLogoLayout>(parent, "GeographyLogo"); }

protected:
    void OnStart() override;
    void PrepareUi() override;

private:
    void ComeToRest();

    View rtMap{this, "imgMap"};
};
