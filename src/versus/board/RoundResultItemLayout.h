#pragma once
#include "core/BaseLayout.h"

// The number of a round, in the colour of its result. A tap shows that round.
class RoundResultItemLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    inline static const Event<int> ROUND_RESULT_ITEM_CLICKED_EVENT;         // the round's index, from 0

    static constexpr QColor NEXT_ROUND_COLOR{117, 213, 255};
    static constexpr QColor ACTIVE_ROUND_COLOR{255, 255, 255};
    static constexpr QColor PAST_WIN_ROUND_COLOR{172, 255, 116};
    static constexpr QColor PAST_LOSE_ROUND_COLOR{255, 117, 211};
    static constexpr QColor PAST_DRAW_ROUND_COLOR{166, 159, 159};

    void SetData(int roundIndex);
    void SetNextRound() { txtRound.SetColor(NEXT_ROUND_COLOR); }
    void SetActiveRound() { txtRound.SetColor(ACTIVE_ROUND_COLOR); }
    void SetPastRound(bool isWin, bool isDraw);

protected:
    void SetListeners() override;

private:
    Button btnThis{this, "btnThis"};
    Label txtRound{this, "txtRound"};
    int mRoundIndex = 0;
};
