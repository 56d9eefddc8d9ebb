#pragma once
#include "core/BaseLayout.h"

// The result of a duel's present round, which slides across the screen.
class RoundResultAnimationLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    inline static const Event<> ROUND_RESULT_ANIMATION_COMPLETED_EVENT;

    static RoundResultAnimationLayout* Create(const View& parent);
    void Show(const QList<int>& score);         // points of the whole duel, by VersusPlayerSide

private:
    using BaseLayout::Show;

    View rtContent{this, "rtContent"};
    View cgOverlay{this, "cgOverlay"};
    Label txtDesc{this, "txtDesc"};
    Label txtScore{this, "txtScore"};
};
