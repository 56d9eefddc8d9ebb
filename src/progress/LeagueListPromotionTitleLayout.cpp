#include "progress/LeagueListPromotionTitleLayout.h"
#include "core/Constants.h"
#include "core/Extension.h"
#include "engine/QmlClass.h"
#include "progress/LeagueList.h"

void LeagueListPromotionTitleLayout::SetData(const LeagueListPromotionTitleData& data)
{
    txtTitle.SetText(Extension::ToVXUpper(data.title));
    for (const Image& arrow : {imgLeftArrow, imgRightArrow}) {
        arrow.SetLocalScaleY(data.isUp ? 1 : -1);
        arrow.SetColor(data.isUp ? Constants::BASE_GREEN_COLOR : Constants::BASE_RED_COLOR);
    }
}

QML_CLASS(LeagueListPromotionTitleLayout)
#include "moc_LeagueListPromotionTitleLayout.cpp"
