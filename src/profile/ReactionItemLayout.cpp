#include "profile/ReactionItemLayout.h"
#include "app/AppContent.h"
#include "core/PreferenceKey.h"
#include "engine/QmlClass.h"
#include "protocol/Catalogues.h"

void ReactionItemLayout::SetListeners()
{
    LookCell::SetListeners();
    WhenClicked(btnChange, [this] { mOnChangeClicked(GetId()); });
}

void ReactionItemLayout::SetData(bool isMe, const ReactionData& data, bool active, bool changeable, const Action& onUseClicked, const Action& onChangeClicked)
{
    SetItem(data.id, PreferenceKey::DOT_ACTIVE_REACTIONS, isMe, onUseClicked);
    mOnChangeClicked = onChangeClicked;
    imgReaction.SetSprite(AppContent::Instance()->GetReactionSprite(data.id));
    SetAbility(active, changeable, false);
}

void ReactionItemLayout::SetAbility(bool active, bool changeable, bool usable)
{
    imgPassiveBG.SetActive(!active);
    btnChange.SetActive(changeable);
    ShowState(active && !changeable && !usable, usable && !changeable);
}

QML_CLASS(ReactionItemLayout)
#include "moc_ReactionItemLayout.cpp"
