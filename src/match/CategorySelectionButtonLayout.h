#pragma once
#include "core/BaseLayout.h"

struct Category;

// The button of one category. Of all these buttons on the screen, one is chosen.
class CategorySelectionButtonLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    inline static const Event<int> CATEGORY_CHANGED_EVENT;          // id of the chosen category

    static CategorySelectionButtonLayout* Create(const View& parent);
    void SetData(const Category& category, int lastSelectedCategoryId);
    int GetCategoryId() const { return mCategoryId; }
    void SetSelected(bool isSelected);
    void Select();                              // also unselects the button that was chosen before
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
    QColor mBGColors[2];                        // when chosen, when not chosen
    int mCategoryId = 0;

    static QPointer<CategorySelectionButtonLayout> sLastSelectedButton;
};
