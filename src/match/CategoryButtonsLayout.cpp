#include "match/CategoryButtonsLayout.h"
#include "app/AppConfig.h"
#include "app/AppMatches.h"
#include "engine/QmlClass.h"
#include "match/CategorySelectionButtonLayout.h"

void CategoryButtonsLayout::SetData(ModeType modeType)
{
    QList<Category> categories = AppConfig::Instance()->GetCategoriesData().categories;
    categories.removeIf([modeType](const Category& category) { return !category.IsCategoryAvailableInThisMode(modeType); });
    std::stable_sort(categories.begin(), categories.end(), [](const Category& a, const Category& b) { return a.order < b.order; });
    AppMatches* matches = AppMatches::Instance();
    if (modeType == ModeType::LOBBY && matches->GetLobbyData())
        CreateCategoryItems(categories, matches->GetLobbyData()->GetCategoryId());
    else
        CreateCategoryItems(categories, modeType == ModeType::NONE ? 1 : matches->GetLastSelectedCategoryType());
}

void CategoryButtonsLayout::CreateCategoryItems(const QList<Category>& categories, int lastSelectedId)
{
    for (CategorySelectionButtonLayout* button : std::exchange(mButtons, {}))
        View(button).Destroy();
    const CategorySelectionButtonLayout* selectedItem = nullptr;
    for (const Category& category : categories) {
        auto* button = CategorySelectionButtonLayout::Create(mButtonsContainer);
        button->SetData(category, lastSelectedId);
        button->BlockInput(mIsInputBlocked);
        mButtons.append(button);
        if (category.id == lastSelectedId)
            selectedItem = button;
    }
    mButtonsContainer.RebuildLayout();
    if (selectedItem)
        mScrollRect.SetOffset({0, qMin(selectedItem->y(), qMax(0.0, mButtonsContainer.GetHeight() - mScrollRect.GetHeight()))});
}

void CategoryButtonsLayout::Select(int categoryId)
{
    for (CategorySelectionButtonLayout* button : std::as_const(mButtons)) {
        if (button->GetCategoryId() == categoryId)
            button->Select();
    }
}

void CategoryButtonsLayout::BlockInput(bool block)
{
    mIsInputBlocked = block;
    for (CategorySelectionButtonLayout* button : std::as_const(mButtons))
        button->BlockInput(block);
}

QML_CLASS(CategoryButtonsLayout)
#include "moc_CategoryButtonsLayout.cpp"
