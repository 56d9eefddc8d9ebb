#pragma once
#include "core/BaseLayout.h"

// A short explanation that points at a control, from above or below as there is room, and closes itself after six seconds.
// Keep the pointer that Create returns, and create another tooltip only when this one is gone.
class TooltipPopup : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    static TooltipPopup* Create(const View& parent);        // parent: far enough up the tree that no neighbour covers the tooltip
    TooltipPopup* SetData(const View& target, const QString& text);

    void Show(double time = 0.5) override;
    void Hide(bool willItBeDestroyed = true) override;      // ignored while the tooltip grows or shrinks

private:
    Label txtTooltip{this, "txtTooltip"};
    View rtContent{this, "rtContent"};
    View rtToolTip{this, "rtToolTip"};
    View rtArrow{this, "rtArrow"};
};
