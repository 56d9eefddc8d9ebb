#include "progress/AvatarDetailPopup.h"
#include "app/AppContent.h"
#include "core/Extension.h"
#include "engine/QmlClass.h"
#include "protocol/Catalogues.h"

AvatarDetailPopup* AvatarDetailPopup::SetData(const Avatar* avtData)
{
    if (!avtData)
        return this;
    const Sprite picture = AppContent::Instance()->GetAvatarSprite(avtData->id);
    imgAvatarTop.SetSprite(picture);
    imgAvatar.SetSprite(picture);
    const QColor first = Extension::ToColor(avtData->color_code), second = Extension::ToColor(avtData->second_color_code);
    imgTopBack.SetColor(first);
    imgAvatarBack.SetColor(first);
    imgBotBack.SetColor(second);
    imgSplitter.SetColor(second);
    txtName.SetText(Extension::ToVXUpper(avtData->name));

    QStringList story = avtData->desc.split("---");
    if (story.size() == 1)
        story.prepend({});          // a description without a date
    if (const QString date = story[0].trimmed(); !date.isEmpty())
        txtDate.SetText("( " + date + " )");
    txtDesc.SetText(story[1].trimmed());
    txtDidYouKnow.SetText(story.value(2).trimmed());
    return this;
}

QML_CLASS(AvatarDetailPopup)
#include "moc_AvatarDetailPopup.cpp"
