#include "match/lobby/CreateLobbyPopup.h"
#include "app/AnalyticsManager.h"
#include "app/App.h"
#include "engine/QmlClass.h"
#include "protocol/WebSocketDataType.h"
#include "ui/IndicatorLayout.h"

void CreateLobbyPopup::SetListeners()
{
    Popup::SetListeners();
    WhenClicked(btnCreateLobby, [] {
        AnalyticsManager::Instance()->LogEvent("create_lobby_button_click");
        SendWebSocketData(WebSocketDataType::CREATE_LOBBY_REQUEST);
    });
    WhenClicked(btnJoinLobby, [this] { Join(); });
    ifAccessKey.OnChanged([this] { OnAccessKeyInputValueChanged(); });
    ifAccessKey.OnSubmit([this] { Join(); });
}

// Keys are small Latin letters and digits. A Turkish keyboard's I has two other forms.
void CreateLobbyPopup::OnAccessKeyInputValueChanged()
{
    QString key = ifAccessKey.Text().trimmed();
    key.replace(u'İ', u'i').replace(u'ı', u'i');
    key = key.toLower();
    if (key != ifAccessKey.Text())
        ifAccessKey.SetText(key);
}

void CreateLobbyPopup::Join()
{
    const QString key = ifAccessKey.Text();
    if (key.isEmpty())
        return;
    ifAccessKey.SetFocus(false);        // a second Enter would send the request again before the answer
    App::JoinLobby(key);
}

void CreateLobbyPopup::OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error)
{
    Popup::OnWebSocketErrorDataReceived(data, dataType, error);
    if (dataType == WebSocketDataType::JOIN_LOBBY_RESPONSE)
        IndicatorLayout::HideIndicator();
}

QML_CLASS(CreateLobbyPopup)
#include "moc_CreateLobbyPopup.cpp"
