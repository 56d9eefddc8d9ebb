#pragma once
#include "core/Popup.h"
#include "social/friends/InviteFriendItemLayout.h"

// Brings others into the lobby: friends who are ticked off here, or anybody with its key or its link.
class InviteFriendsPanel : public Popup<InviteFriendsPanel>
{
    Q_OBJECT
    QML_ELEMENT

protected:
    void SetListeners() override;
    void PrepareUi() override;
    void OnEventReceive(int e, const QVariantList& datas) override;
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;

private:
    QList<Friend> GetCandidates() const;
    void ShowCandidates();
    void RefreshCandidates();
    void SendInvitations();
    void Share();

    InviteFriendsListAdapter mInviteFriendsListAdapter{this, "srFriends"};
    Button btnSendInvite{this, "btnSendInvite"};
    Button btnShare{this, "btnShare"};
    Button btnAddFriends{this, "btnAddFriends"};
    Label txtAccessKey{this, "txtAccessKey"};
    View txtTitle{this, "txtTitle"};
    View mNoAnyFriendsContainer{this, "mNoAnyFriendsContainer"};
};
