#include "mainscene/BoostersInfoPanel.h"
#include "app/AppConfig.h"
#include "app/AppEvents.h"
#include "app/AppSettings.h"
#include "boosters/BoosterInfoItemLayout.h"
#include "engine/QmlClass.h"

void BoostersInfoPanel::PrepareUi()
{
    Panel::PrepareUi();
    for (const BoosterData& booster : AppConfig::Instance()->GetBoostersData().boosters)
        BoosterInfoItemLayout::Create(rtContent)->SetData(booster.id);
}

// Only leaving by the page's back button marks the new boosters as seen.
void BoostersInfoPanel::OnBackClick()
{
    AppSettings::Instance()->SetDots(PreferenceKey::DOT_ACTIVE_BOOSTERS, {});
    SendEvent(AppEvents::REFRESH_DOTS);
    Panel::OnBackClick();
}

QML_CLASS(BoostersInfoPanel)
#include "moc_BoostersInfoPanel.cpp"
