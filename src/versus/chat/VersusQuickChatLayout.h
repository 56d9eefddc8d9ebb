#pragma once
#include "core/BaseLayout.h"

struct MessageData;
enum class MessageType;

// What can be said in a duel's chat with one tap, beside emotes: the player's stickers, and phrases in two columns.
class VersusQuickChatLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void OnChosen(std::function<void(MessageType type, const MessageData& data)> action) { mOnChosen = std::move(action); }

protected:
    void OnAwake() override;

private:
    void Add(const Button& button, MessageType type, const MessageData& data);

    View mStickerRef{this, "mStickerRef"};
    View mMessageRef1{this, "mMessageRef1"};
    View mMessageRef2{this, "mMessageRef2"};
    std::function<void(MessageType, const MessageData&)> mOnChosen;
};
