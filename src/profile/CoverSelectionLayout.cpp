#include "profile/CoverSelectionLayout.h"
#include "app/AppContent.h"
#include "core/PreferenceKey.h"
#include "engine/QmlClass.h"
#include "protocol/Catalogues.h"
#include "protocol/CustomizationData.h"

void CoverSelectionLayout::SetData(bool isMe, const CoverImageData& data, bool active, const Action& onCoverSelected)
{
    SetItem(data.id, PreferenceKey::DOT_ACTIVE_COVERS, isMe, onCoverSelected);
    txtTitle.SetText(data.title);
    CustomizationData look;
    look.cover_image = data.id;
    premiumBG.SetActive(!AppContent::Instance()->SetThisCoverImage(mCoverImg, look).IsNull());
    ShowState(active, isMe && !active);
}

QML_CLASS(CoverSelectionLayout)
#include "moc_CoverSelectionLayout.cpp"
