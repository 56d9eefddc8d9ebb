#include "unshown/AchievementItemLayout.h"
#include "engine/QmlClass.h"

AchievementItemLayout* AchievementItemLayout::Create(const View& parent)
{
    return FromTemplate<AchievementItemLayout>("Prefabs/Items/AchievementItem", parent);
}

void AchievementItemLayout::SetData(const Achievement& data)
{
    txtTitle.SetText(data.title);
    txtAchievement.SetText(data.message);
    txtCoinsCount.SetText(QString::number(data.coinsCount));
    txtProgress.SetText(QString("%1/%2").arg(data.progressValue).arg(data.progressMaxValue));
    slAchievementProgress.SetValue(double(data.progressValue) / qMax(1, data.progressMaxValue));
}

QML_CLASS(AchievementItemLayout)
#include "moc_AchievementItemLayout.cpp"
