#include "unshown/AvatarLayout.h"
#include "app/AppConfig.h"
#include "engine/QmlClass.h"
#include "protocol/CustomizationData.h"

AvatarLayout* AvatarLayout::Create(const View& parent, const CustomizationData& customization)
{
    auto* layout = FromTemplate<AvatarLayout>("Prefabs/Items/AvatarItem", parent);
    layout->SetData(customization);
    const Avatar* avatar = AppConfig::Instance()->GetAvatarData(customization.avatar_id);
    layout->isFree = avatar && avatar->is_free;
    return layout;
}

QML_CLASS(AvatarLayout)
#include "moc_AvatarLayout.cpp"
