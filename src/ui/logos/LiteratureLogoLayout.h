#pragma once
#include "ui/logos/CategoryLogoLayout.h"

// Two books that stand up and lean back against a third.
class LiteratureLogoLayout : public CategoryLogoLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    static LiteratureLogoLayout* Create(const View& parent) { return Make<LiteratureLogoLayout>(parent, "LiteratureLogo"); }

protected:
    void OnStart() override;

private:
    void StartBooksAnim();

    View _imgBookYellowRect{this, "imgBookYellow"};
    View _imgBookPinkRect{this, "imgBookPink"};
};
