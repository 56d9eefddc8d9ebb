#pragma once
#include "core/BaseLayout.h"

struct LeagueListRewardData;

// The row that tells what a range of places earns.
class LeagueListRewardItemLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(const LeagueListRewardData& data);

private:
    Label txtUserRange{this, "txtUserRange"};
    Label txtCoinCount{this, "txtCoinCount"};
    View imgCoin{this, "imgCoin"};
    View imgGem{this, "imgGem"};
};
