#include "protocol/LobbyData.h"

FIELDS(LobbyChatData, uid, type, text, msg_id)
