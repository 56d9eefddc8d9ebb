#include "profile/UserCardCategoryItem.h"
#include "app/AppConfig.h"
#include "app/AppContent.h"
#include "core/Extension.h"
#include "engine/QmlClass.h"

void UserCardCategoryItem::SetData(int categoryId, ISwipeCardCategoryItemHandler* handler)
{
    mHandler = handler;
    const Category* category = AppConfig::Instance()->GetCategoryById(categoryId);
    View(this).SetActive(category);
    if (!category)
        return;
    imgBackground.SetColor(AppContent::Instance()->GetCategoryColor(categoryId));
    imgIcon.SetSprite(AppContent::Instance()->GetCategoryIcon(categoryId));
    txtTitle.SetText(Extension::ToVXCapital(category->title));
}

void UserCardCategoryItem::SetListeners()
{
    BaseLayout::SetListeners();
    btnItem.OnClick([this] {
        if (mHandler)
            mHandler->OnCategoryItemClicked(this);
    });
}

QML_CLASS(UserCardCategoryItem)
#include "moc_UserCardCategoryItem.cpp"
