#pragma once
#include "core/Popup.h"

class ProfilePanelNew;

// The player changes his nickname, for gems.
class EditProfilePopup : public Popup<EditProfilePopup>
{
    Q_OBJECT
    QML_ELEMENT

public:
    static void Open(ProfilePanelNew* panel);               // panel: closes when the player goes to the shop

protected:
    void SetListeners() override;
    void PrepareUi() override;
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;
    void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error) override;

private:
    void ChangeNickname();
    void TellOfMissingGems();

    InputField ifNickname{this, "ifNickname"};
    Button btnChangeNickname{this, "btnChangeNickname"};
    Label txtNicknameChangeCost{this, "txtNicknameChangeCost"};
    QPointer<ProfilePanelNew> mProfilePanelNew;
};
