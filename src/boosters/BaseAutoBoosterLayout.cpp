#include "boosters/BaseAutoBoosterLayout.h"
#include "boosters/BoosterSlotLayout.h"
#include "core/Extension.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"

namespace {
const QColor DEFAULT_BASE_COLOR(112, 42, 255), DEFAULT_PRICE_COLOR(93, 49, 200), DEFAULT_DEPTH_COLOR(68, 27, 149),
    INSUFFICIENT_BALANCE_BASE_COLOR(233, 69, 115), INSUFFICIENT_BALANCE_PRICE_COLOR(126, 34, 59), INSUFFICIENT_BALANCE_DEPTH_COLOR(151, 42, 71);
}

void BaseAutoBoosterLayout::SetListeners()
{
    BaseController::SetListeners();
    btnThis.OnClick([this] {
        if (mActiveBoosterLayout)
            OnButtonClick();
    });
}

void BaseAutoBoosterLayout::SetData(const QList<BoosterSlotLayout*>& boosterLayouts)
{
    mBoosterLayouts = boosterLayouts;
    RefreshLayout();
}

// Among equal prices chance decides.
void BaseAutoBoosterLayout::FindBestBoosterLayout()
{
    QList<BoosterSlotLayout*> obstacles = mBoosterLayouts;
    obstacles.removeIf([](const BoosterSlotLayout* slot) { return slot->IsLocked() || !slot->GetBoosterType().IsObstacle() || !slot->IsSold(); });
    Extension::Shuffle(obstacles);
    const auto cheapest = std::min_element(obstacles.cbegin(), obstacles.cend(), [this](const BoosterSlotLayout* a, const BoosterSlotLayout* b) {
        return GetCompetingPrice(*a) < GetCompetingPrice(*b);
    });
    mActiveBoosterLayout = cheapest == obstacles.cend() ? nullptr : *cheapest;
}

int BaseAutoBoosterLayout::GetCompetingPrice(const BoosterSlotLayout& slot) const
{
    return slot.GetPrice().amount;
}

int BaseAutoBoosterLayout::GetActiveBoosterId() const
{
    return mActiveBoosterLayout ? mActiveBoosterLayout->GetBoosterData().id : 0;
}

void BaseAutoBoosterLayout::RefreshLayout()
{
    FindBestBoosterLayout();
    btnThis.SetActive(mActiveBoosterLayout);
    if (!mActiveBoosterLayout)
        return;
    const BoosterSlotLayout& pick = *mActiveBoosterLayout;
    const bool isShort = !pick.IsCanUse();
    imgBooster.SetSprite(pick.GetBoosterSprite());
    imgCurrency.SetSprite(pick.GetCurrencySprite());
    txtPrice.SetText(pick.GetPriceText());
    goFreeText.SetActive(pick.IsFree());
    mPriceContainer.SetActive(!pick.IsFree());
    imgBaseBg.SetColor(isShort ? INSUFFICIENT_BALANCE_BASE_COLOR : DEFAULT_BASE_COLOR);
    imgPriceBg.SetColor(isShort ? INSUFFICIENT_BALANCE_PRICE_COLOR : DEFAULT_PRICE_COLOR);
    imgDepth.SetColor(isShort ? INSUFFICIENT_BALANCE_DEPTH_COLOR : DEFAULT_DEPTH_COLOR);
    goInsufficientBalanceBadge.SetActive(isShort);
    SetCanUse(!isShort && IsAllowed());
    goOverlay.SetActive(!isShort && !mIsCanUse);
}

void BaseAutoBoosterLayout::SetCanUse(bool canUse)
{
    mIsCanUse = canUse;
    goOverlay.SetActive(!canUse);
}

void BaseAutoBoosterLayout::ButtonClickAnimation()
{
    const auto bounce = [](const View& view, double factor, double back, std::function<void()> onComplete) {
        Tween::CancelAll(view.Item());
        view.SetScale(1);
        Tween::Scale(view, factor, 0.1).OnComplete([=] { Tween::Scale(view, 1, back).Ease(QEasingCurve::OutSine).OnComplete(onComplete); });
    };
    bounce(rtCircles, 0.9, 0.15, [] {});
    bounce(rtArrows, 1.2, 0.15, [] {});
    bounce(imgBooster, 0, 0.3, [bounce, arrows = View(rtArrows)] { bounce(arrows, 0.9, 0.1, [] {}); });
}

QML_CLASS(BaseAutoBoosterLayout)
#include "moc_BaseAutoBoosterLayout.cpp"
