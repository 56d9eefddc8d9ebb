#pragma once
#include "core/BaseController.h"

// The room of a private lobby. The game scene's controller shows it.
class LobbyPanel : public BaseController
{
    Q_OBJECT
    QML_ELEMENT

public:
    inline static const Event<> LOBBY_MATCH_CREATED_ANIMATION_ENDED_EVENT;          // the match can begin

    void SetData(bool isReconnection);          // from the lobby that is open
};
