/*
 * Turns a received chat message into what a row shows, with pictures from the client state.
 */
#include "protocol/ChatData.h"
#include "protocol/ClientState.h"
#include "protocol/User.h"

bool ChatData::IsMe() const
{
    return uid == ClientState::Current().GetMyUser().uid;
}

bool ChatData::SetMessage(const Player& sender, const ChatMessageKeys& said)
{
    // Sets only what is drawn; `uid`, which IsMe() needs, and `type` stay as the caller left them.
    player = sender;
    message = said.text;
    isSticker = said.type == MessageType::REACTION;
    if (isSticker)
        emojiSprite = ClientState::Current().GetReactionSprite(said.msg_id);
    else if (said.type == MessageType::EMOTE)
        emojiSprite = ClientState::Current().GetEmoteSprite(sender.customization.emote_pack, said.msg_id);
    // An emote number past the end of the pack gives an empty sprite, so the result is false.
    return said.type == MessageType::TEXT ? !message.isEmpty() : !emojiSprite.IsNull();
}

void ChatMessageKeys::Check()
{
    // No picture has such a number, so the text is shown.
    if ((type == MessageType::EMOTE || type == MessageType::REACTION) && msg_id < 1)
        type = MessageType::TEXT;
}
