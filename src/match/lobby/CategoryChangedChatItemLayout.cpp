#include "match/lobby/CategoryChangedChatItemLayout.h"
#include "app/AppContent.h"
#include "core/Extension.h"
#include "engine/QmlClass.h"

void CategoryChangedChatItemLayout::SetData(const QString& info, int categoryId)
{
    txtItem.SetText(Extension::ToVXUpper(info));
    imgItem.SetActive(categoryId != 0);
    imgItem.SetSprite(AppContent::Instance()->GetCategoryIcon(categoryId));
    imgBG.SetColor(AppContent::Instance()->GetCategoryColor(categoryId));
}

QML_CLASS(CategoryChangedChatItemLayout)
#include "moc_CategoryChangedChatItemLayout.cpp"
