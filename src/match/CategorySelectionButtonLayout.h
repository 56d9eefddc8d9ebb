#pragma once
#include "core/BaseLayout.h"

struct Category;

// One category to choose. Of all that are shown anywhere, one is chosen.
class CategorySelectionButtonLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    inline static const Event<int> CATEGORY_CHANGED_EVENT;          // the chosen category

    static CategorySelectionButtonLayout* Create(const View& parent);
    void SetData(const Category& category, int lastSelectedCategoryId);
    int GetCategoryId() const { return mCategoryId; }
    void SetSelected(bool isSelected);
    void Select();                              // in place of the one that was
    void BlockInput(bool block);

protected:
    void SetListeners() override;

private:
    void AnimateSelection();

    Button btnCategory{this, "btnCategory"};
    View imgButtonBackground{this, "imgButtonBackground"};
    Image imgCategoryIcon{this, "imgCategoryIcon"};
    View selectionOutline{this, "selectionOutline"};
    Label txtCategoryButton{this, "txtCategoryButton"};
    QColor mBGColors[2];                        // chosen, and not
    int mCategoryId = 0;

    static QPointer<CategorySelectionButtonLayout> sLastSelectedButton;
};
