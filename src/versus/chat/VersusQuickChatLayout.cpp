#include "versus/chat/VersusQuickChatLayout.h"
#include "app/AppConfig.h"
#include "app/AppContent.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include "protocol/VersusChatData.h"
#include "social/chat/EmojiPanel.h"

namespace {
constexpr double PAUSE = 1;         // seconds until the same button can send again
}

void VersusQuickChatLayout::OnAwake()
{
    BaseLayout::OnAwake();
    for (const ReactionData& reaction : AppConfig::Instance()->GetMyReactionsDatas()) {
        const Button button(mStickerRef.Clone());
        Image(button.Find("imgSticker")).SetSprite(AppContent::Instance()->GetReactionSprite(reaction.id));
        MessageData data;
        data.reaction_id = reaction.id;
        Add(button, MessageType::REACTION, data);
    }
    QList<QuickTextMessage> messages = AppConfig::Instance()->GetQuickMessageData().GetZindleQuickTextMessages();
    std::sort(messages.begin(), messages.end(), [](const QuickTextMessage& a, const QuickTextMessage& b) { return a.id > b.id; });
    for (int i = 0; i < messages.size(); ++i) {
        const Button button((i % 2 == 0 ? mMessageRef1 : mMessageRef2).Clone());
        Label(button.Find("txtMessage")).SetText(messages[i].title);
        MessageData data;
        data.quick_msg_id = messages[i].id;
        Add(button, MessageType::QUICK_MESSAGE, data);
    }
}

void VersusQuickChatLayout::Add(const Button& button, MessageType type, const MessageData& data)
{
    button.OnClick([this, button, type, data, pause = std::make_shared<int>(0)] {
        if (Tween::IsTweening(*pause))
            return;
        *pause = Tween::Delay(this, PAUSE, [] {});
        EmojiPanel::Punch(button);
        mOnChosen(type, data);
    });
}

QML_CLASS(VersusQuickChatLayout)
#include "moc_VersusQuickChatLayout.cpp"
