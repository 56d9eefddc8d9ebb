#include "social/chat/MessagesPageController.h"
#include "app/AppEvents.h"
#include "app/AppFriends.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include "mainscene/PageViewLayout.h"
#include "protocol/PrivateChatMessages.h"
#include "social/friends/FriendsPanel.h"
#include "ui/IndicatorLayout.h"

namespace {
constexpr double MINUTE = 60;

QString sOpening;
}

void MessagesPageController::OpenChat(const QString& uid)
{
    sOpening.clear();               // a chat whose messages are still on their way must not open over this one
    const ChatSession* session = AppFriends::Instance()->GetChatSession(uid);
    // The other player may have ended the block: a blocked chat is read again.
    const bool isBlocked = session && session->statusType == ChatSessionStatusType::BLOCKED;
    if (session && !isBlocked && AppFriends::Instance()->GetPrivateChatMessages(uid)) {
        SendEvent(GET_EXIST_CHAT_SESSION_MESSAGES_EVENT, *session);
        return;
    }
    sOpening = uid;
    IndicatorLayout::Create()->Show();
    ReadChatMessagesRequest request;
    request.pid = uid;
    SendWebSocketData(request);
}

bool MessagesPageController::EndOpening(const QString& uid)
{
    if (sOpening != uid)
        return false;
    sOpening.clear();
    return true;
}

void MessagesPageController::SetListeners()
{
    BaseController::SetListeners();
    mChatSessionsListAdapter.AddListener(this);
    for (const Button& button : {btnFriends, btnFriendsInTopRight})
        WhenClicked(button, [] { FriendsPanel::Open(); });
}

void MessagesPageController::OnStart()
{
    BaseController::OnStart();
    Refresh();
    Tween::Repeat(this, MINUTE, [this] { Refresh(); });        // the ages of the messages change
}

void MessagesPageController::OnResume()
{
    BaseController::OnResume();
    Refresh();
}

void MessagesPageController::Refresh()
{
    QList<ChatSession> sessions = AppFriends::Instance()->GetChatSessions();
    std::stable_sort(sessions.begin(), sessions.end(), [](const ChatSession& a, const ChatSession& b) { return a.last_msg_timestamp > b.last_msg_timestamp; });
    mChatSessionsListAdapter.UpdateItems(sessions);
    mNoAnyMessagesContainer.SetActive(sessions.isEmpty());
    btnFriendsInTopRight.SetActive(!sessions.isEmpty());
    if (auto* pages = PageViewLayout::Instance())
        pages->SetUnreadMessageCount(AppFriends::Instance()->GetUnreadChatCount());
}

void MessagesPageController::OnEventReceive(int e, const QVariantList& datas)
{
    BaseController::OnEventReceive(e, datas);
    const int changes[] = {AppEvents::CHAT_SESSION_UPDATE_EVENT, AppEvents::CHAT_SESSION_DELETED_EVENT, AppEvents::CHAT_SESSION_ACCEPTED_EVENT,
                           AppEvents::PRIVATE_CHAT_MESSAGE_RECEIVED_EVENT, AppEvents::PRIVATE_CHAT_MESSAGE_SENT_EVENT, AppEvents::FRIENDS_STATUS_CHANGED_EVENT,
                           PageViewLayout::MAIN_PAGE_TAB_CHANGED_EVENT};       // refreshes the ages of the messages
    if (std::find(std::begin(changes), std::end(changes), e) != std::end(changes))
        Refresh();
}

QML_CLASS(MessagesPageController)
#include "moc_MessagesPageController.cpp"
