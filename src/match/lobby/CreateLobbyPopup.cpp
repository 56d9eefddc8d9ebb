#include "match/lobby/CreateLobbyPopup.h"
#include "app/AnalyticsManager.h"
#include "engine/QmlClass.h"
#include "protocol/LobbyMessages.h"
#include "protocol/WebSocketDataType.h"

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
    JoinLobbyRequest request;
    request.uid = ifAccessKey.Text();
    if (request.uid.isEmpty())
        return;
    ifAccessKey.SetFocus(false);        // or each further Enter would open the same answer once more
    SendWebSocketData(request);
}

QML_CLASS(CreateLobbyPopup)
#include "moc_CreateLobbyPopup.cpp"
