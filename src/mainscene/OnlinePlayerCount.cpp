#include "mainscene/OnlinePlayerCount.h"
#include "core/Extension.h"
#include "engine/Clock.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"

void OnlinePlayerCount::OnStart()
{
    BaseTemplateController::OnStart();
    SetValuesByHour();
    Tween::Delay(this, 0.2, [this] {
        UpdatePlayerCount();
        Tween::Repeat(this, refreshRate, [this] { UpdatePlayerCount(); });
    });
}

void OnlinePlayerCount::SetValuesByHour()
{
    const int hour = Clock::Utc().toLocalTime().time().hour();
    for (const QVariant& range : std::as_const(playerCountRangeByHours)) {
        const QVariantList values = range.toList();
        if (values.value(0).toInt() > hour || hour > values.value(1).toInt())
            continue;
        playerCount = values.value(2).toInt();
        changePercent = values.value(3).toInt();
    }
}

void OnlinePlayerCount::UpdatePlayerCount()
{
    playerCountText.SetText(Extension::FormatNumberToKMB(Extension::RandomizeWithPercentage(playerCount, changePercent)));
}

QML_CLASS(OnlinePlayerCount)
#include "moc_OnlinePlayerCount.cpp"
