#include "mainscene/ChangeCountryPopup.h"
#include "core/Extension.h"
#include "core/PreferenceHelper.h"
#include "core/Strings.h"
#include "engine/QmlClass.h"

void ChangeCountryPopup::SetListeners()
{
    Popup::SetListeners();
    const auto choose = [this](int index) {
        PlaySound(Audio::BUTTON_CLICK);
        if (mChangeCountry)
            mChangeCountry(index);
        Hide();
    };
    btnTurkey.OnClick([choose] { choose(0); });
    btnUnitedStates.OnClick([choose] { choose(1); });
}

void ChangeCountryPopup::PrepareUi()
{
    Popup::PrepareUi();
    txtHeader.SetText(Extension::ToVXUpper(GetString(Strings::SETTINGS_PANEL_CHANGE_COUNTRY)));
    const bool isTurkish = PreferenceHelper::GetString(PreferenceKey::SELECTED_LANGUAGE) == LocalizationManager::TR_COUNTRY_CODE;
    btnTurkey.SetColor(isTurkish ? selectedColor : unselectedColor);
    btnUnitedStates.SetColor(isTurkish ? unselectedColor : selectedColor);
}

QML_CLASS(ChangeCountryPopup)
#include "moc_ChangeCountryPopup.cpp"
