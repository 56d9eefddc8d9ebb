#pragma once
#include "ui/logos/CategoryLogoLayout.h"

// A centurion who nods.
class HistoryLogoLayout : public CategoryLogoLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    static HistoryLogoLayout* Create(const View& parent) { return Make<HistoryLogoLayout>(parent, "HistoryLogo"); }

protected:
    void OnStart() override;
};
