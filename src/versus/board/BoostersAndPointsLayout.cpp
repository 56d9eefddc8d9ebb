#include "versus/board/BoostersAndPointsLayout.h"
#include "app/AppContent.h"
#include "engine/QmlClass.h"
#include "protocol/BoosterType.h"

void BoostersAndPointsLayout::SetData(int score, const BoosterType& booster1, const BoosterType& booster2, bool isExtraLife)
{
    txtScore.SetText(QString::number(score));
    ShowBooster(imgBooster1, booster1);
    ShowBooster(imgBooster2, booster2);
    mIsExtraLife = isExtraLife;
    emit isExtraLifeChanged();
}

void BoostersAndPointsLayout::ShowBooster(const Image& image, const BoosterType& booster)
{
    const Sprite sprite = AppContent::GetBoosterSprite(booster.GetId());
    image.SetSprite(sprite.IsNull() ? Sprites::Get("minus") : sprite);
    image.SetColorHex(sprite.IsNull() ? "B2AEAE" : "FFFFFF");
}

QML_CLASS(BoostersAndPointsLayout)
#include "moc_BoostersAndPointsLayout.cpp"
