#pragma once
#include "core/BaseLayout.h"

struct LeagueListPromotionTitleData;

// The row between two zones of a league table.
class LeagueListPromotionTitleLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(const LeagueListPromotionTitleData& data);

private:
    Label txtTitle{this, "txtTitle"};
    Image imgLeftArrow{this, "imgLeftArrow"};
    Image imgRightArrow{this, "imgRightArrow"};
};
