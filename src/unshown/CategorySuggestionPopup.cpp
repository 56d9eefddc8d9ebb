#include "unshown/CategorySuggestionPopup.h"
#include "app/AppConfig.h"
#include "app/AppContent.h"
#include "core/Extension.h"
#include "engine/QmlClass.h"
#include "match/lobby/IAdvicePopupEvent.h"

void CategorySuggestionPopup::PrepareUi()
{
    Popup::PrepareUi();
    for (const Category& category : AppConfig::Instance()->GetCategoriesData().categories) {
        const Button button(mCategoryButton.Clone());
        Image(button.Find("imgCategoryIcon")).SetSprite(AppContent::Instance()->GetCategoryIcon(category.id));
        Label(button.Find("txtCategory")).SetText(Extension::ToVXUpper(category.title));
        WhenClicked(button, [this, id = category.id] {
            if (mListener)
                mListener->OnAdviceCategoryClicked(id);
            Hide();
        });
    }
}

QML_CLASS(CategorySuggestionPopup)
#include "moc_CategorySuggestionPopup.cpp"
