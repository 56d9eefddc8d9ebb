#include "profile/ProfilePanelReactionsPage.h"
#include "app/AppConfig.h"
#include "app/AppContent.h"
#include "core/Strings.h"
#include "engine/QmlClass.h"
#include "profile/ReactionItemLayout.h"
#include "protocol/Owned.h"

void ProfilePanelReactionsPage::SetData(const User& user, const std::function<void(int, int)>& onReactionChanged)
{
    mOnReactionChanged = onReactionChanged;
    SetUser(user);
}

void ProfilePanelReactionsPage::SetListeners()
{
    LookPage::SetListeners();
    WhenClicked(btnCancel, [this] { Refresh(); });
}

void ProfilePanelReactionsPage::UpdateUI()
{
    mOtherReactionItems.clear();
    mChangingItemId = 0;
    mChangingObj.SetActive(false);
    activeReactionsObj.SetActive(true);
    txtActiveReactions.SetText(GetString(mIsMe ? Strings::PROFILE_POPUP_REACTIONS_PAGE_ACTIVE_REACTIONS_TITLE : Strings::PROFILE_POPUP_REACTIONS));
    const QList<int>& current = mUserData.customization.reactions;
    const QList<ReactionData> owned = GetOwned(mUserData, ItemType::REACTION, AppConfig::Instance()->GetReactionsData().reactions);
    for (const ReactionData& reaction : owned) {
        const bool isActive = current.contains(reaction.id);
        auto* cell = Add<ReactionItemLayout>(isActive ? mActiveRef : mOtherRef);
        cell->SetData(mIsMe, reaction, isActive, isActive && mIsMe && owned.size() > current.size(),
            [this](int id) { OnReactionItemUseClicked(id); }, [this](int id) { OnReactionItemChangeClicked(id); });
        if (!isActive)
            mOtherReactionItems[reaction.id] = cell;
    }
}

void ProfilePanelReactionsPage::OnReactionItemChangeClicked(int id)
{
    mChangingItemId = id;
    activeReactionsObj.SetActive(false);
    mChangingObj.SetActive(true);
    imgChanging.SetSprite(AppContent::Instance()->GetReactionSprite(id));
    for (ReactionItemLayout* item : std::as_const(mOtherReactionItems))
        item->SetAbility(false, false, true);
}

void ProfilePanelReactionsPage::OnReactionItemUseClicked(int id)
{
    mOtherReactionItems.remove(id);
    for (ReactionItemLayout* item : std::as_const(mOtherReactionItems))
        item->SetAbility(false, false, false);              // only one exchange at a time
    mOnReactionChanged(mChangingItemId, id);
}

QML_CLASS(ProfilePanelReactionsPage)
#include "moc_ProfilePanelReactionsPage.cpp"
