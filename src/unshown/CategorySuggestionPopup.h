#pragma once
#include "core/Popup.h"

class IAdvicePopupEvent;

// One button for each category of the catalogue. It tells which one was chosen, and closes.
class CategorySuggestionPopup : public Popup<CategorySuggestionPopup>
{
    Q_OBJECT
    QML_ELEMENT

public:
    CategorySuggestionPopup* AddListener(IAdvicePopupEvent* listener)
    {
        mListener = listener;
        return this;
    }

protected:
    void PrepareUi() override;

private:
    View mCategoryButton{this, "mCategoryButton"};
    IAdvicePopupEvent* mListener = nullptr;
};
