#include "social/chat/ReportUserPopup.h"
#include "app/AnalyticsManager.h"
#include "core/Strings.h"
#include "engine/QmlClass.h"
#include "protocol/FriendMessages.h"
#include "protocol/WebSocketDataType.h"
#include "ui/AlertPopup.h"

namespace {
const char* const REPORT_TYPES[] = {"profile", "cheat", "chat", "nickname", "other"};       // in the order of the buttons
}

ReportUserPopup* ReportUserPopup::SetData(const QString& uid)
{
    mUid = uid;
    return this;
}

void ReportUserPopup::SetListeners()
{
    Popup::SetListeners();
    for (int i = 0; i < radioButtons.size(); ++i) {
        radioButtons[i]->SetData(i, i == selectedRadio ? RadioButtonStatus::SELECTED : RadioButtonStatus::NOT_SELECTED);
        radioButtons[i]->AddListener(this);
    }
    WhenClicked(sendButton, [this] { Send(); });
}

void ReportUserPopup::OnRadioBtnSelected(int id, RadioButtonStatus)
{
    selectedRadio = id;
    for (int i = 0; i < radioButtons.size(); ++i)
        radioButtons[i]->SetRadio(i == id ? RadioButtonStatus::SELECTED : RadioButtonStatus::NOT_SELECTED);
}

void ReportUserPopup::Send()
{
    ReportUserRequest request;
    request.reported_id = mUid;
    request.report_type = REPORT_TYPES[selectedRadio];
    AnalyticsManager::Instance()->LogEvent("report_user_sent", request.report_type);
    SendWebSocketData(request);
    sendButton.SetInteractable(false);
}

void ReportUserPopup::OnWebSocketDisconnect()
{
    sendButton.SetInteractable(true);
}

void ReportUserPopup::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data)
{
    Popup::OnWebSocketDataReceive(dataType, data);
    if (dataType != WebSocketDataType::REPORT_USER_RESPONSE || sendButton.IsInteractable())
        return;
    AlertPopup::ShowMessage(GetString(Strings::REPORT_USER_REPORTED_DESC));
    Hide();
}

void ReportUserPopup::OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error)
{
    Popup::OnWebSocketErrorDataReceived(data, dataType, error);
    if (dataType != WebSocketDataType::REPORT_USER_REQUEST || sendButton.IsInteractable())
        return;
    AlertPopup::ShowMessage(GetString(Strings::API_ERROR_MESSAGE_UNKNOWN));
    sendButton.SetInteractable(true);
}

QML_CLASS(ReportUserPopup)
#include "moc_ReportUserPopup.cpp"
