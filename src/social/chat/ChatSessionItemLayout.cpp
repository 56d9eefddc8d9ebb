#include "social/chat/ChatSessionItemLayout.h"
#include "app/AppContent.h"
#include "core/DateUtils.h"
#include "engine/QmlClass.h"
#include "ui/AvatarView.h"
#include <QTextBoundaryFinder>

namespace {
constexpr int LONGEST_TEXT = 30;

// Never within a character, which may be several code units long.
QString Shorten(const QString& text)
{
    if (text.size() <= LONGEST_TEXT)
        return text;
    QTextBoundaryFinder characters(QTextBoundaryFinder::Grapheme, text);
    characters.setPosition(LONGEST_TEXT);
    if (!characters.isAtBoundary())
        characters.toPreviousBoundary();
    return text.left(characters.position()) + "...";
}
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
    txtLastMessage.SetText(Shorten(last.body));
    imgLastMessageEmoji.SetActive(last.type == MessageType::EMOTE);
    imgLastMessageEmoji.SetSprite(last.type == MessageType::EMOTE ? AppContent::Instance()->GetEmoteSprite(last.emote_pack, last.quick_id) : Sprite());
    txtLastMessageTime.SetText(DateUtils::GetPastTimeString(session.last_msg_timestamp));
}

QML_CLASS(ChatSessionItemLayout)
#include "moc_ChatSessionItemLayout.cpp"
