#include "versus/chat/MiniChatListLayout.h"
#include "app/AppEvents.h"
#include "app/AppVersus.h"
#include "engine/QmlClass.h"
#include "protocol/WebSocketDataType.h"
#include "versus/attack/VersusUseBoostersPopup.h"

void MiniChatListLayout::OnStart()
{
    BaseController::OnStart();
    Refresh();
}

void MiniChatListLayout::Refresh()
{
    const auto match = AppVersus::Instance()->GetVersusMatchData();
    if (!match)
        return;
    mChatListAdapter.SetOpponent(match->opponent);
    const bool isOther = std::exchange(mMatchId, match->id) != match->id;
    const bool isSwitched = std::exchange(mIsChatMuted, match->DidIMutedChat()) != match->DidIMutedChat();
    const QList<ChatData> lines = match->GetUnMutedChatDatas();
    goEmpty.SetActive(lines.isEmpty());
    if (isOther || isSwitched)
        mChatListAdapter.Reset(lines);
    else
        mChatListAdapter.Follow(lines);
}

void MiniChatListLayout::OnEventReceive(int e, const QVariantList& datas)
{
    BaseController::OnEventReceive(e, datas);
    if (e == AppEvents::VERSUS_MATCH_DATA_CHANGED_EVENT || e == VersusUseBoostersPopup::VERSUS_MY_ATTACK_MESSAGE_EVENT)
        Refresh();
}

void MiniChatListLayout::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data)
{
    BaseController::OnWebSocketDataReceive(dataType, data);
    if (dataType == WebSocketDataType::VERSUS_CHAT_MESSAGE_RECEIVED_RESPONSE || dataType == WebSocketDataType::VERSUS_MY_CHAT_MESSAGE_SENT_RESPONSE
        || dataType == WebSocketDataType::VERSUS_SWITCH_MUTE_CHAT_RESPONSE)
        Refresh();
}

QML_CLASS(MiniChatListLayout)
#include "moc_MiniChatListLayout.cpp"
