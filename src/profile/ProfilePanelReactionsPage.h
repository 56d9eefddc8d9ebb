#pragma once
#include "profile/LookPage.h"

class ReactionItemLayout;

// The reactions that a player uses, and the others that he owns. To exchange a reaction, the player first taps the one that he gives up,
// and then its replacement.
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
    Image imgChanging{this, "imgChanging"};                 // the reaction that is given up
    Button btnCancel{this, "btnCancel"};
    Label txtActiveReactions{this, "txtActiveReactions"};
    View mActiveRef{this, "mActiveRef"};
    View mOtherRef{this, "mOtherRef"};
    QMap<int, ReactionItemLayout*> mOtherReactionItems;     // by reaction id
    int mChangingItemId = 0;                                // id of the reaction that is given up; 0: none
    std::function<void(int, int)> mOnReactionChanged;
};
