#pragma once
#include "ui/logos/CategoryLogoLayout.h"

// A wise owl; the tassel of its cap swings.
class GeneralKnowledgeLogoLayout : public CategoryLogoLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    static GeneralKnowledgeLogoLayout* Create(const View& parent) { return Make<GeneralKnowledgeLogoLayout>(parent, "GeneralKnowledgeLogo"); }

protected:
    void OnStart() override;
    void PrepareUi() override;

private:
    void StartRopeAnim();

    View rtRope{this, "imgRope"};
};
