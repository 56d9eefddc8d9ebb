#include "progress/BaseBoosterPopup.h"
#include "app/App.h"
#include "core/Strings.h"
#include "engine/QmlClass.h"

const BoosterData* BaseBoosterPopup::Describe(int boosterId)
{
    const BoosterType booster = BoosterType::GetById(boosterId);
    imgBooster.SetSprite(App::GetBoosterSprite(boosterId));
    txtBoosterTitle.SetText(LocalizationManager::GetBoosterStringByType(booster));
    txtBoosterInfo.SetText(LocalizationManager::GetBoosterInfoByType(booster));
    const BoosterData* data = App::Instance()->GetBoostersData().GetBooster(boosterId);
    if (data)
        txtBoosterType.SetText('(' + GetString(booster.IsPositive() ? Strings::POSITIVE : Strings::NEGATIVE) + ')');
    return data;
}

void BaseBoosterPopup::SetListeners()
{
    BasePopup::SetListeners();
    WhenClicked(btnContinue, [this] { Hide(); });
}

void BaseBoosterPopup::OnStart()
{
    BasePopup::OnStart();
    imgLight.SetScale(0);
    rtBasePopupContainer.SetScale(0);
    mEntrance = Tween::Scale(rtBasePopupContainer, 1, 0.4).Ease(QEasingCurve::OutBack).OnComplete([this] {
        Tween::Scale(imgLight, 1, 0.4).Ease(QEasingCurve::OutQuint);
        Tween::Rotate(imgLight, -360, 30).Loop();
    });
}

void BaseBoosterPopup::OnHide()
{
    BasePopup::OnHide();
    Tween::Cancel(mEntrance);
}

QML_CLASS(BaseBoosterPopup)
#include "moc_BaseBoosterPopup.cpp"
