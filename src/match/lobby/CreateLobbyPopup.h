#pragma once
#include "core/Popup.h"

// The way into a private lobby: a new one, or somebody else's by its key. MainSceneController opens the lobby when the server answers.
class CreateLobbyPopup : public Popup<CreateLobbyPopup>
{
    Q_OBJECT
    QML_ELEMENT

protected:
    void SetListeners() override;
    void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error) override;

private:
    void OnAccessKeyInputValueChanged();
    void Join();

    Button btnCreateLobby{this, "btnCreateLobby"};
    Button btnJoinLobby{this, "btnJoinLobby"};
    InputField ifAccessKey{this, "ifAccessKey"};
};
