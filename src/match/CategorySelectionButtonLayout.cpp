#include "match/CategorySelectionButtonLayout.h"
#include "app/AppContent.h"
#include "core/Extension.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include "protocol/Catalogues.h"

QPointer<CategorySelectionButtonLayout> CategorySelectionButtonLayout::sLastSelectedButton;

CategorySelectionButtonLayout* CategorySelectionButtonLayout::Create(const View& parent)
{
    return FromTemplate<CategorySelectionButtonLayout>("Prefabs/Items/CategorySelectionButton", parent);
}

void CategorySelectionButtonLayout::SetData(const Category& category, int lastSelectedCategoryId)
{
    mCategoryId = category.id;
    mBGColors[0] = AppContent::Instance()->GetCategoryColor(category.id);
    mBGColors[1] = imgButtonBackground.Color();
    txtCategoryButton.SetText(Extension::ToVXUpper(category.title));
    imgCategoryIcon.SetSprite(AppContent::Instance()->GetCategoryIcon(category.id));
    SetSelected(category.id == lastSelectedCategoryId);
}

void CategorySelectionButtonLayout::SetListeners()
{
    BaseLayout::SetListeners();
    WhenClicked(btnCategory, [this] { Select(); });
}

void CategorySelectionButtonLayout::Select()
{
    if (sLastSelectedButton == this)
        return;
    if (sLastSelectedButton)
        sLastSelectedButton->SetSelected(false);
    SetSelected(true);
}

void CategorySelectionButtonLayout::SetSelected(bool isSelected)
{
    imgButtonBackground.SetColor(mBGColors[isSelected ? 0 : 1]);
    selectionOutline.SetActive(isSelected);
    if (!isSelected || sLastSelectedButton == this)
        return;
    sLastSelectedButton = this;
    SendEvent(CATEGORY_CHANGED_EVENT, mCategoryId);
    AnimateSelection();
}

void CategorySelectionButtonLayout::AnimateSelection()
{
    const auto grow = [this](double more) { imgCategoryIcon.SetScale(1 + 0.25 * more); };
    Tween::Value(this, 0, 1, 0.15).Ease(QEasingCurve::InBack).OnUpdate(grow).OnComplete([this, grow] {
        Tween::Value(this, 1, 0, 0.15).Ease(QEasingCurve::OutBack).OnUpdate(grow);
    });
}

void CategorySelectionButtonLayout::BlockInput(bool block)
{
    const bool isBlocked = block && sLastSelectedButton != this;
    btnCategory.SetBlockRaycast(!isBlocked);
    View(this).SetAlpha(isBlocked ? 0.45 : 1);
}

QML_CLASS(CategorySelectionButtonLayout)
#include "moc_CategorySelectionButtonLayout.cpp"
