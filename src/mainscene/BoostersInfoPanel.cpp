#include "mainscene/BoostersInfoPanel.h"
#include "app/AppConfig.h"
#include "app/AppEvents.h"
#include "app/AppSettings.h"
#include "boosters/BoosterInfoItemLayout.h"
#include "engine/QmlClass.h"

BoostersInfoPanel* BoostersInfoPanel::Create(const View& parent)
{
    return FromTemplate<BoostersInfoPanel>("Prefabs/Panels/BoostersInfoPanel", parent);
}

void BoostersInfoPanel::SetListeners()
{
    BaseController::SetListeners();
    btnBack.OnClick([this] { OnBackClick(); });
}

void BoostersInfoPanel::PrepareUi()
{
    BaseController::PrepareUi();
    for (const BoosterData& booster : AppConfig::Instance()->GetBoostersData().boosters)
        BoosterInfoItemLayout::Create(rtContent)->SetData(booster.id);
}

// Whoever leaves by this button has seen what is new.
void BoostersInfoPanel::OnBackClick()
{
    PlaySound(Audio::BUTTON_CLICK);
    AppSettings::Instance()->SetDots(PreferenceKey::DOT_ACTIVE_BOOSTERS, {});
    SendEvent(AppEvents::REFRESH_DOTS);
    Hide(true);
}

QML_CLASS(BoostersInfoPanel)
#include "moc_BoostersInfoPanel.cpp"
