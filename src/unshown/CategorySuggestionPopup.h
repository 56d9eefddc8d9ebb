#pragma once
#include "core/Popup.h"

class IAdvicePopupEvent;

// A button for each category. A click tells the listener which category it is, and closes the popup.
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
