#include "social/chat/ChatSessionItemLayout.h"
#include "app/AppContent.h"
#include "core/DateUtils.h"
#include "core/Extension.h"
#include "engine/QmlClass.h"
#include "ui/AvatarView.h"

namespace {
constexpr int LONGEST_TEXT = 30;
}

void ChatSessionItemLayout::SetListeners()
{
    BaseLayout::SetListeners();
    WhenClicked(btnItem, [this] {
        if (mListener)
            mListener->OnChatSessionItemClick(mSession);
    });
}

void ChatSessionItemLayout::SetData(const ChatSession& session)
{
    mSession = session;
    const PrivateMessage last = session.last_msg.value_or(PrivateMessage());
    goNewBadge.SetActive(!session.IsLastMessageRead());
    avatarView->SetData(session.profile);
    onlineDot.SetActive(session.profile.status == UserStatusType::ONLINE);
    txtUsername.SetText(session.profile.nickname);
    txtLastMessage.SetActive(last.type == MessageType::TEXT);
    txtLastMessage.SetText(Extension::Shorten(last.body, LONGEST_TEXT));
    imgLastMessageEmoji.SetActive(last.type == MessageType::EMOTE);
    imgLastMessageEmoji.SetSprite(last.type == MessageType::EMOTE ? AppContent::Instance()->GetEmoteSprite(last.emote_pack, last.quick_id) : Sprite());
    txtLastMessageTime.SetText(DateUtils::GetPastTimeString(session.last_msg_timestamp));
}

QML_CLASS(ChatSessionItemLayout)
#include "moc_ChatSessionItemLayout.cpp"
