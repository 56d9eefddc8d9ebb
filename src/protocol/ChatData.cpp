#include "protocol/ChatData.h"
#include "protocol/ClientState.h"
#include "protocol/User.h"

bool ChatData::IsMe() const
{
    return uid == ClientState::Current().GetMyUser().uid;
}

void ChatMessageKeys::Check()
{
    // A picture that cannot exist: its text remains.
    if ((type == MessageType::EMOTE || type == MessageType::REACTION) && msg_id < 1)
        type = MessageType::TEXT;
}
