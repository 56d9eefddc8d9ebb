#pragma once
#include "profile/LookPage.h"

class ReactionItemLayout;

// The reactions that a player has at hand, and the others that he owns. He changes one by saying which is to go, and then which
// is to come.
class ProfilePanelReactionsPage : public LookPage
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(const User& user, const std::function<void(int fromId, int toId)>& onReactionChanged);
    bool IsChanging() const { return mChangingItemId != 0; }

protected:
    void SetListeners() override;
    void UpdateUI() override;

private:
    void OnReactionItemChangeClicked(int id);
    void OnReactionItemUseClicked(int id);

    View activeReactionsObj{this, "activeReactionsObj"};
    View mChangingObj{this, "mChangingObj"};
    Image imgChanging{this, "imgChanging"};                 // the reaction that is to go
    Button btnCancel{this, "btnCancel"};
    Label txtActiveReactions{this, "txtActiveReactions"};
    View mActiveRef{this, "mActiveRef"};
    View mOtherRef{this, "mOtherRef"};
    QMap<int, ReactionItemLayout*> mOtherReactionItems;     // by their ids
    int mChangingItemId = 0;                                // the one that is to go; 0: none
    std::function<void(int, int)> mOnReactionChanged;
};
