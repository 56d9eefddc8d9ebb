#include "profile/EmotePackLayout.h"
#include "app/AppContent.h"
#include "core/Extension.h"
#include "core/PreferenceKey.h"
#include "engine/QmlClass.h"
#include "protocol/Catalogues.h"

namespace {
constexpr int MOST_LARGE_ONES = 5;
constexpr QSizeF LARGE{180, 180}, SMALL{120, 120};
}

void EmotePackLayout::SetData(const EmotePackData& data, bool selectable, bool active, const Action& onEmotePackSelected)
{
    SetItem(data.id, PreferenceKey::DOT_ACTIVE_EMOTES, selectable, onEmotePackSelected);
    txtTitle.SetText(Extension::ToVXUpper(data.title));
    const QList<Sprite> emotes = AppContent::Instance()->GetEmoteSprites(data.id);
    for (const Sprite& emote : emotes)
        Image(imgEmoteRef.Clone().Find("imgEmote")).SetSprite(emote);
    container.SetCellSize(emotes.size() <= MOST_LARGE_ONES ? LARGE : SMALL);
    ShowState(active, selectable && !active);
}

QML_CLASS(EmotePackLayout)
#include "moc_EmotePackLayout.cpp"
