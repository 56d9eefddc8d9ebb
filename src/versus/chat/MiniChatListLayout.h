#pragma once
#include "core/BaseController.h"
#include "versus/chat/VersusChatListAdapter.h"

// The last lines of the open duel's chat, on its board and under its result.
class MiniChatListLayout : public BaseController
{
    Q_OBJECT
    QML_ELEMENT

public:
    void OnEventReceive(int e, const QVariantList& datas) override;

protected:
    void OnStart() override;
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;

private:
    void Refresh();

    VersusChatListAdapter mChatListAdapter{this, "mChatList"};
    View goEmpty{this, "goEmpty"};
    int mMatchId = 0;
    bool mIsChatMuted = false;
};
