#include "core/LocalizedText.h"
#include "core/Extension.h"
#include "core/LocalizationManager.h"
#include "engine/QmlClass.h"

void LocalizedText::SetType(const View& view, Strings newType)
{
    if (view.IsNull())
        return;
    if (LocalizedText* text = view.Item()->findChild<LocalizedText*>({}, Qt::FindDirectChildrenOnly)) {
        text->mType = LocalizationManager::GetKey(newType);
        text->UpdateUI();
    }
}

void LocalizedText::UpdateUI()
{
    QString text = LocalizationManager::GetString(mType);
    if (mCase == TO_UPPER)
        text = Extension::ToVXUpper(text);
    else if (mCase == TO_LOWER)
        text = Extension::ToVXLower(text);
    else if (mCase == TO_CAPITAL)
        text = Extension::ToVXCapital(text);
    parent()->setProperty(mTarget.toLatin1(), text);
}

QML_CLASS(LocalizedText)
#include "moc_LocalizedText.cpp"
