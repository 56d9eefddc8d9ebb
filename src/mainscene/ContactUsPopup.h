#pragma once
#include "core/Popup.h"

// Lets the player write to the game's support. The device's mail program opens with the text and with facts about player and device.
class ContactUsPopup : public Popup<ContactUsPopup>
{
    Q_OBJECT
    QML_ELEMENT

public:
    static QString GetMailAddress(const QString& message);

protected:
    void SetListeners() override;
    void OnPressOutside() override {}       // a stray tap must not lose what the player has written

private:
    void Send();

    InputField inputText{this, "inputText"};
    Button btnSend{this, "btnSend"};
};
