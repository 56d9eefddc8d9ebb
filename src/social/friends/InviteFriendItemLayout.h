#pragma once
#include "core/BaseLayout.h"
#include "protocol/Friend.h"
#include "ui/ListAdapter.h"

class AvatarView;

class IInviteFriendItemEvent
{
public:
    virtual ~IInviteFriendItemEvent() = default;
    virtual void OnItemClicked(const Friend& other) = 0;       // called after the tick has changed
};

// A row with a player, which a tap ticks or unticks.
class InviteFriendItemLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(const Friend& other, bool isSelected, std::function<void(bool isSelected)> onClick);

protected:
    void SetListeners() override;

private:
    Button btnItem{this, "btnItem"};
    Widget<AvatarView> imgProfile{this, "imgProfile"};
    Label txtNickname{this, "txtNickname"};
    View mSelectedItemIcon{this, "mSelectedItemIcon"};
    std::function<void(bool)> mOnClick;
};

class InviteFriendsListAdapter : public ListAdapter<Friend>
{
public:
    using ListAdapter::ListAdapter;
    void AddListener(IInviteFriendItemEvent* listener) { mListener = listener; }
    const QSet<QString>& GetSelected() const { return mSelected; }         // uids of the ticked players

private:
    PoolObjectType KindOf(const Friend&) const override { return PoolObjectType::INVITE_FRIEND_ITEM; }
    void Fill(const View& row, const Friend& item) override;

    IInviteFriendItemEvent* mListener = nullptr;
    QSet<QString> mSelected;
};
