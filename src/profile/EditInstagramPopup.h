#pragma once
#include "core/Popup.h"

class ProfileCardLayout;
struct User;

// The player sets the handle under which others find him on Instagram.
class EditInstagramPopup : public Popup<EditInstagramPopup>
{
    Q_OBJECT
    QML_ELEMENT

public:
    EditInstagramPopup* SetData(const User& user, ProfileCardLayout* card);        // card: shows the new handle

protected:
    void SetListeners() override;
    void PrepareUi() override;
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;
    void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error) override;

private:
    void SendChangeSocialRequest();
    QString GetAddress() const;                 // of the page that btnTry opens; empty for a text that is no handle
    void TellOfMissingGems();

    InputField ifInstaAcc{this, "ifInstaAcc"};
    Button btnAddInstaAcc{this, "btnAddInstaAcc"};
    Button btnChangeInstaAcc{this, "btnChangeInstaAcc"};
    Button btnTry{this, "btnTry"};

    QString mAlreadyExistingInstagramAccount;
    QPointer<ProfileCardLayout> mProfileCardLayout;
};
