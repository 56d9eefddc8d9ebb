#include "unshown/IdfaRequestLayout.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"

IdfaRequestLayout* IdfaRequestLayout::Create(const View& parent)
{
    return FromTemplate<IdfaRequestLayout>("Prefabs/Panels/IdfaRequestPanel", parent);
}

void IdfaRequestLayout::SetListeners()
{
    BaseController::SetListeners();
    WhenClicked(btnContinue, [this] { Tween::Delay(this, 0.3, [this] { Hide(); }); });
}

void IdfaRequestLayout::PrepareUi()
{
    BaseController::PrepareUi();
    for (const View& burst : std::as_const(particles)) {
        burst.SetScale(0);
        Tween::Scale(burst, 1, 0.4).Ease(QEasingCurve::OutQuint);
    }
}

void IdfaRequestLayout::Hide(bool)
{
    BaseController::Hide(false);
}

QML_CLASS(IdfaRequestLayout)
#include "moc_IdfaRequestLayout.cpp"
