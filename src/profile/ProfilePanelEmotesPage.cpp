#include "profile/ProfilePanelEmotesPage.h"
#include "app/AppConfig.h"
#include "engine/QmlClass.h"
#include "profile/EmotePackLayout.h"
#include "protocol/Owned.h"

void ProfilePanelEmotesPage::SetData(const User& user, const std::function<void(int)>& onEmotePackSelected)
{
    mOnEmotePackSelected = onEmotePackSelected;
    SetUser(user);
}

void ProfilePanelEmotesPage::UpdateUI()
{
    const auto isActive = [this](const EmotePackData& pack) { return pack.id == mUserData.customization.emote_pack; };
    QList<EmotePackData> packs = GetOwned(mUserData, ItemType::EMOTE_PACK, AppConfig::Instance()->GetEmotePacksData().emote_packs);
    std::stable_partition(packs.begin(), packs.end(), isActive);
    for (const EmotePackData& pack : packs)
        Add<EmotePackLayout>(mPackRef)->SetData(pack, mIsMe, isActive(pack), mOnEmotePackSelected);
}

QML_CLASS(ProfilePanelEmotesPage)
#include "moc_ProfilePanelEmotesPage.cpp"
