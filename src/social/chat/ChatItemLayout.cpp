#include "social/chat/ChatItemLayout.h"
#include "core/DateUtils.h"
#include "core/Extension.h"
#include "engine/QmlClass.h"
#include "protocol/ChatData.h"
#include "ui/AvatarView.h"

namespace {
constexpr double AVATAR_DELAY = 0.05;       // seconds until a row loads its avatar: rows that only rush by load none
}

void ChatItemLayout::SetListeners()
{
    BaseLayout::SetListeners();
    btnProfile.OnClick([this] {
        if (mListener)
            mListener->OnChatItemClicked(mUid);
    });
}

void ChatItemLayout::SetData(const ChatData& line)
{
    mUid = line.player.uid;
    txtSender.SetText(line.isPrivate ? DateUtils::GetPastTimeString(line.createdTime) : Extension::ToVXUpper(line.player.nickname));
    const bool isPicture = !line.emojiSprite.IsNull();
    txtMessage.SetText(line.message);
    txtMessage.SetActive(!isPicture);
    imgMessage.SetActive(isPicture);
    imgMessage.SetSprite(line.emojiSprite);
    imgMessage.SetNativeSize();

    Tween::Cancel(mAvatarTimer);
    if (avatarView)
        mAvatarTimer = Tween::Delay(this, AVATAR_DELAY, [this, look = line.player.customization] { avatarView->SetData(look); });
}

QML_CLASS(ChatItemLayout)
#include "moc_ChatItemLayout.cpp"
