#pragma once
#include "core/BaseLayout.h"
#include "protocol/SharedEnums.h"

class CategorySelectionButtonLayout;
struct Category;

// The question categories of a mode to choose from, in rows of four.
class CategoryButtonsLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(ModeType modeType);
    void Select(int categoryId);
    void BlockInput(bool block);                // of all categories but the chosen one

private:
    void CreateCategoryItems(const QList<Category>& categories, int lastSelectedId);

    ScrollView mScrollRect{this, "mScrollRect"};
    View mButtonsContainer{this, "mButtonsContainer"};
    QList<CategorySelectionButtonLayout*> mButtons;
    bool mIsInputBlocked = false;
};
