#include "ui/SmallCurrencyAnimation.h"
#include "engine/CanvasController.h"
#include "engine/QmlClass.h"
#include "engine/Stage.h"
#include "engine/Tween.h"

SmallCurrencyAnimation* SmallCurrencyAnimation::Create(const View& parent)
{
    return FromTemplate<SmallCurrencyAnimation>("Prefabs/Items/SmallCurrencyAnimation", parent);
}

void SmallCurrencyAnimation::SetData(const DeltaCurrencyData& dcd)
{
    const struct { int delta; const char* sprite; } currencies[] = {
        {dcd.deltaCoin, "coin"}, {dcd.deltaGem, "gem"}, {dcd.deltaTicket, "ticket"}, {dcd.deltaEnergy, "energy"}};
    for (const auto& currency : currencies) {
        if (!currency.delta)
            continue;
        amount = currency.delta;
        imgCurrency.SetSprite(Sprites::Get(currency.sprite));
        txtAmount.SetText((amount > 0 ? "+" : "") + QString::number(amount));
        txtAmount.SetColor(amount > 0 ? positiveColor : negativeColor);
        break;
    }
    StartAnimating();
}

void SmallCurrencyAnimation::StartAnimating()
{
    if (!amount)
        return;
    mSmallCurrencyContainer.SetActive(true);
    mSmallCurrencyContainer.SetScale(0);
    mCanvasGroup.SetAlpha(0);
    Tween::Alpha(mCanvasGroup, 1, 0.25);
    Tween::Alpha(mCanvasGroup, 0, 0.5).After(0.35).OnComplete([this] { View(this).Destroy(); });
    const double way = 0.06 * Stage::Canvas()->height();
    Tween::MoveY(mSmallCurrencyContainer, mSmallCurrencyContainer.LocalPosition().y() + way, 1).Ease(QEasingCurve::OutCubic);
    Tween::Scale(mSmallCurrencyContainer, 0.7, 0.8).Ease(QEasingCurve::OutBack);
}

QML_CLASS(SmallCurrencyAnimation)
#include "moc_SmallCurrencyAnimation.cpp"
