#pragma once
#include "ui/logos/CategoryLogoLayout.h"

// A clapperboard that claps.
class MovieTvLogoLayout : public CategoryLogoLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    static MovieTvLogoLayout* Create(const View& parent) { return Make<MovieTvLogoLayout>(parent, "MovieTvLogo"); }

protected:
    void OnStart() override;

private:
    View rtClapper1{this, "imgClapper1"};
};
