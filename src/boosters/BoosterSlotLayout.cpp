#include "boosters/BoosterSlotLayout.h"
#include "app/AppContent.h"
#include "core/Extension.h"
#include "core/Strings.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include "ui/InfoBubbleLayout.h"

namespace {
constexpr int TROPHY_SPRITE = 2;
constexpr double POP_FROM = 1.7, POP_TIME = 0.3;
}

void BoosterSlotLayout::SetListeners()
{
    BaseController::SetListeners();
    btnBooster.OnClick([this] {
        if (!mIsLocked) {
            OnBoosterClicked();
            return;
        }
        InfoBubbleLayout::Create(GetBubbleParent())
            ->SetPosition(imgBoosterIcon)
            ->SetClosingDelay(3)
            ->SetMaxWidth(220)
            ->SetText(GetString(Strings::BOOSTER_LOCKED_INFO_BUBBLE, QString::number(mBoosterData.BoosterUnlockTrophy())))
            ->Show(0.5);
    });
}

void BoosterSlotLayout::Fill(const BoosterData& boosterData, const QList<CostData>& costs, bool canBeLocked)
{
    mBoosterData = boosterData;
    mCosts = costs;
    mIsLocked = canBeLocked && boosterData.IsBoosterLocked();
    View(this).SetActive(IsSold());
    txtTitle.SetText(LocalizationManager::GetBoosterStringByType(GetBoosterType()));
    SetBuyingCounter(mBuyingCounter);
    PrepareCost(false);
}

void BoosterSlotLayout::PrepareCost(bool isPopping)
{
    mPrice = Evaluate();
    const QList<Sprite> currencies = AppContent::GetCurrencySprites();
    imgCurrency.SetSprite(currencies.value(mIsLocked ? TROPHY_SPRITE : int(mPrice.currency)));
    txtPrice.SetText(mIsLocked ? QString::number(mBoosterData.BoosterUnlockTrophy()) : Extension::GetCurrencyFormattedValue(mPrice.amount));
    mFreeText.SetActive(IsFree());
    mPriceContainer.SetActive(!IsFree());
    if (isPopping && mPrice.isPopping && !mIsLocked) {
        Tween::CancelAll(mPriceContainer.Item());
        mPriceContainer.SetScale(POP_FROM);
        Tween::Scale(mPriceContainer, 1, POP_TIME).Ease(QEasingCurve::InExpo);
    }
    Refresh();
}

BoosterSlotLayout::Look BoosterSlotLayout::GetLook() const
{
    if (mIsLocked)
        return LOCKED;
    if (!mPrice.isUsable)
        return INSUFFICIENT;
    return IsSelected() ? SELECTED : GetBoosterType().IsObstacle() ? THROWN : HELPING;
}

void BoosterSlotLayout::Refresh()
{
    const int id = mBoosterData.id;
    imgBoosterIcon.SetSprite(IsCanUse() ? AppContent::GetBoosterSprite(id) : AppContent::GetGreyBoosterSprites().value(id - 1));
    emit lookChanged();
}

// ---- Who may press it

void BoosterSlotLayout::SetInteractable(bool canInteract)
{
    if (!mTutorialAvailable)
        btnBooster.SetInteractable(canInteract);
}

void BoosterSlotLayout::SetTutorialAvailable(bool isAvailable)
{
    mTutorialAvailable = isAvailable;
    btnBooster.SetInteractable(!isAvailable);
}

QML_CLASS(BoosterSlotLayout)
#include "moc_BoosterSlotLayout.cpp"
