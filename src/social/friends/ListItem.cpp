#include "social/friends/ListItem.h"
#include "app/AnalyticsManager.h"
#include "app/AppFriends.h"
#include "core/Extension.h"
#include "core/Strings.h"
#include "engine/QmlClass.h"
#include "social/PlayerProfile.h"
#include "social/chat/MessagesPageController.h"
#include "ui/AvatarView.h"

ListItem* ListItem::Create(const View& parent)
{
    return FromTemplate<ListItem>("Prefabs/Items/ListItem", parent);
}

void ListItem::SetData(const Friend& other)
{
    ShowPlayer(other, true);
    btnMessage.SetActive(true);
    btnDuel.SetActive(!other.isInvitationSent);
    golDuelSent.SetActive(other.isInvitationSent);
}

void ListItem::SetDataWithCoins(const Friend& other)
{
    ShowPlayer(other, true);
    coins.SetActive(true);
    txtCoinsCount.SetText(Extension::GetCurrencyFormattedValue(other.coin));
}

void ListItem::ShowRequest(const Friend& from)
{
    ShowPlayer(from, false);
    btnAccept.SetActive(true);
    btnDecline.SetActive(true);
}

// Only friends are shown as online or in a match.
void ListItem::ShowPlayer(const Friend& other, bool isFriend)
{
    const bool isOnline = isFriend && other.status == UserStatusType::ONLINE, isInGame = isFriend && other.status == UserStatusType::INGAME;
    View(this).SetProperty("isRequest", !isFriend);
    View(this).SetProperty("status", isInGame ? "ingame" : isOnline ? "online" : "");
    txtInfo.SetText(isInGame ? GetString(Strings::FRIENDS_PANEL_FRIEND_ITEM_IN_GAME_STATUS) : isOnline ? GetString(Strings::FRIENDS_PANEL_FRIEND_ITEM_ONLINE_STATUS) : "");
    mUid = other.uid;
    imgAvatar->SetData(other);
    txtNickname.SetText(other.nickname);
    for (const View& view : {coins, View(btnMessage), View(btnDuel), golDuelSent, View(btnAccept), View(btnDecline)})
        view.SetActive(false);
}

void ListItem::SetListeners()
{
    BaseLayout::SetListeners();
    btnListItem.OnClick([this] {
        PlayerProfile::Ask(mUid);
    });
    btnAccept.OnClick([this] { Answer(true); });
    btnDecline.OnClick([this] { Answer(false); });
    WhenClicked(btnMessage, [this] {
        AnalyticsManager::Instance()->LogEvent("social_page_send_message_button_click");
        MessagesPageController::OpenChat(mUid);
    });
    WhenClicked(btnDuel, [this] {
        AnalyticsManager::Instance()->LogEvent("social_page_duel_button_click");
        const bool isSent = AppFriends::Instance()->Challenge(mUid);
        btnDuel.SetActive(!isSent);
        golDuelSent.SetActive(isSent);
    });
}

void ListItem::Answer(bool isAccepted)
{
    PlaySound(Audio::BUTTON_CLICK);
    AnalyticsManager::Instance()->LogEvent(isAccepted ? "social_page_accept_friend_request_button_click" : "social_page_decline_friend_request_button_click");
    AppFriends::AnswerRequest(mUid, isAccepted);
}

QML_CLASS(ListItem)
#include "moc_ListItem.cpp"
