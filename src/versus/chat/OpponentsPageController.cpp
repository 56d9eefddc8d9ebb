#include "versus/chat/OpponentsPageController.h"
#include "app/AppEvents.h"
#include "app/AppVersus.h"
#include "core/Strings.h"
#include "engine/QmlClass.h"
#include "protocol/VersusChatMessages.h"
#include "protocol/WebSocketDataType.h"
#include "social/PlayerProfile.h"
#include "ui/AlertPopup.h"
#include "versus/MatchUp.h"
#include "versus/chat/ChatPanel.h"

void OpponentsPageController::OnStart()
{
    BaseController::OnStart();
    mVersusSessionsListAdapter.AddListener(this);
    QList<VersusSessionData> sessions = AppVersus::Instance()->GetVersusSessionDatas();
    std::stable_sort(sessions.begin(), sessions.end(), [](const VersusSessionData& a, const VersusSessionData& b) { return a.updated_at < b.updated_at; });
    SetData(sessions);
}

void OpponentsPageController::SetData(QList<VersusSessionData> sessions)
{
    sessions.removeIf([](const VersusSessionData& session) { return !session.opponent; });
    mVersusSessionsListAdapter.UpdateItems(sessions);
    goNoOpponents.SetActive(sessions.isEmpty());
}

void OpponentsPageController::OnEventReceive(int e, const QVariantList& datas)
{
    BaseController::OnEventReceive(e, datas);
    AppEvents::VERSUS_SESSION_DATA_CHANGED_EVENT.On(e, datas, [this] { SetData(AppVersus::Instance()->GetVersusSessionDatas()); });
}

void OpponentsPageController::OnSessionClicked(int sessionId)
{
    const VersusSessionData* session = AppVersus::Instance()->GetVersusSessionData(sessionId);
    const int match = session ? session->GetActiveOrLastMatchId() : -1;
    if (match != -1)
        return MatchUp::OpenFromList(match);
    mAskedSession = sessionId;
    VersusGetMessagesRequest request;
    request.sid = sessionId;
    SendWebSocketData(request);
}

void OpponentsPageController::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data)
{
    BaseController::OnWebSocketDataReceive(dataType, data);
    const auto page = As<VersusGetMessagesResponse>(data);
    if (!page || ChatPanel::sInstance)
        return;
    const VersusSessionData* session = AppVersus::Instance()->GetVersusSessionData(page->session_id);
    if (!session || page->session_id != std::exchange(mAskedSession, 0))
        return;
    const QList<ChatData> lines = page->GetChatDatas(session->opponent);
    if (lines.isEmpty())
        AlertPopup::ShowMessage(GetString(Strings::VERSUS_NO_ANY_MATCH_ALERT_MESSAGE));
    else
        ChatPanel::Create()->SetCancelable(true)->SetData(*session, lines)->Show();
}

void OpponentsPageController::OnSessionAvatarClicked(const QString& uid)
{
    PlayerProfile::Ask(uid);
}

QML_CLASS(OpponentsPageController)
#include "moc_OpponentsPageController.cpp"
