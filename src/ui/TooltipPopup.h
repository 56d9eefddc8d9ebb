#pragma once
#include "core/BaseLayout.h"

// A short explanation that points at a control, from above or below as there is room, and closes itself after six seconds.
// Keep the one that Create returns, and make another only when it has gone.
class TooltipPopup : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    static TooltipPopup* Create(const View& parent);        // high enough in the screen to be drawn over the neighbours
    TooltipPopup* SetData(const View& target, const QString& text);

    void Show(double time = 0.5) override;
    void Hide(bool willItBeDestroyed = true) override;      // not while it grows or shrinks

private:
    Label txtTooltip{this, "txtTooltip"};
    View rtContent{this, "rtContent"};
    View rtToolTip{this, "rtToolTip"};
    View rtArrow{this, "rtArrow"};
};
