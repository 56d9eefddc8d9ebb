#pragma once
#include "core/BaseLayout.h"

class RoundResultItemLayout;

// The numbers of the open duel's rounds in a row, with a frame around the round that the board shows.
class RoundResultsLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

protected:
    void PrepareUi() override;
    void OnEventReceive(int e, const QVariantList& datas) override;

private:
    void RefreshLayout();
    void MoveSquare(int roundIndex, double time);

    ViewList<Widget<RoundResultItemLayout>> resultItemLayouts{this, "resultItemLayout"};
    View rtSquare{this, "rtSquare"};
    int mLastRound = 0;
    int mMatchId = 0;
};
