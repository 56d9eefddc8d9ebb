#include "match/lobby/InviteFriendsPanel.h"
#include "app/AppEvents.h"
#include "app/AppFriends.h"
#include "app/AppMatches.h"
#include "app/AppPlayer.h"
#include "core/Strings.h"
#include "engine/Device.h"
#include "engine/QmlClass.h"
#include "platform/ShareSheet.h"
#include "protocol/LobbyMessages.h"
#include "protocol/ProjectSettings.h"
#include "protocol/WebSocketDataType.h"
#include "social/friends/AddFriendPopup.h"

void InviteFriendsPanel::SetListeners()
{
    Popup::SetListeners();
    WhenClicked(btnSendInvite, [this] { SendInvitations(); });
    WhenClicked(btnShare, [this] { Share(); });
    WhenClicked(btnAddFriends, [] { AddFriendPopup::Open(); });
}

void InviteFriendsPanel::PrepareUi()
{
    Popup::PrepareUi();
    ShowCandidates();
    QString spaced;
    if (const LobbyData* lobby = AppMatches::Instance()->GetLobbyData()) {
        for (const QChar letter : lobby->accessKey)
            spaced += QString(letter) + ' ';
    }
    txtAccessKey.SetText(GetString(Strings::GAME_SCENE_INVITE_FRIEND_PANEL_ACCESS_KEY, spaced));
}

// Friends who are not in the lobby yet. Those who are online come first.
QList<Friend> InviteFriendsPanel::GetCandidates() const
{
    QList<Friend> friends = AppFriends::Instance()->GetFriendsData().friends;
    if (const LobbyData* lobby = AppMatches::Instance()->GetLobbyData())
        friends.removeIf([lobby](const Friend& other) { return lobby->GetPlayer(other.uid); });
    std::stable_partition(friends.begin(), friends.end(), [](const Friend& other) { return other.status == UserStatusType::ONLINE; });
    return friends;
}

void InviteFriendsPanel::ShowCandidates()
{
    const QList<Friend> candidates = GetCandidates();
    const bool isAnybodyThere = !candidates.isEmpty();
    txtTitle.SetActive(isAnybodyThere);
    btnSendInvite.SetActive(isAnybodyThere);
    mNoAnyFriendsContainer.SetActive(!isAnybodyThere);
    btnAddFriends.SetActive(!isAnybodyThere);
    mInviteFriendsListAdapter.SetData(candidates);
}

// Keeps the order of the rows: nobody moves away under the finger.
void InviteFriendsPanel::RefreshCandidates()
{
    QList<Friend> shown = mInviteFriendsListAdapter.GetItems();
    for (Friend& other : shown) {
        if (const Friend* now = AppFriends::Instance()->GetFriendsData().GetFriend(other.uid))
            other = *now;
    }
    mInviteFriendsListAdapter.UpdateItems(shown);
}

void InviteFriendsPanel::SendInvitations()
{
    InviteFriendsRequest request;
    for (const Friend& other : GetCandidates()) {
        if (mInviteFriendsListAdapter.GetSelected().contains(other.uid))
            request.uids.append(other.uid);
    }
    if (!request.uids.isEmpty())
        SendWebSocketData(request);
}

void InviteFriendsPanel::Share()
{
    const LobbyData* lobby = AppMatches::Instance()->GetLobbyData();
    if (!lobby)
        return;
    Device::SetClipboard(lobby->accessKey);
    ShareSheet::Open(GetString(Strings::DEEP_LINK_INVITE_ROOM), ProjectSettings::GetLobbyDeepLinkUrl(lobby->accessKey).toHtmlEscaped(), [](ShareResult) {});
}

void InviteFriendsPanel::OnEventReceive(int e, const QVariantList& datas)
{
    Popup::OnEventReceive(e, datas);
    if (e == AppEvents::LOBBY_DATA_CHANGED_EVENT) {
        ShowCandidates();
        if (!AppMatches::Instance()->GetLobbyData()->IsOwner(AppPlayer::Instance()->GetMyUser().uid))      // only the owner can invite
            Hide();
    } else if (e == AppEvents::FRIENDS_STATUS_CHANGED_EVENT) {
        RefreshCandidates();
    }
}

void InviteFriendsPanel::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data)
{
    Popup::OnWebSocketDataReceive(dataType, data);
    if (dataType == WebSocketDataType::INVITE_FRIENDS_RESPONSE)
        Hide();
}

QML_CLASS(InviteFriendsPanel)
#include "moc_InviteFriendsPanel.cpp"
