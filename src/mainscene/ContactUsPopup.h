#pragma once
#include "core/Popup.h"

// Takes a message to the game's support and hands it to the device's mail program, with what support needs to know.
class ContactUsPopup : public Popup<ContactUsPopup>
{
    Q_OBJECT
    QML_ELEMENT

public:
    static QString GetMailAddress(const QString& message);

protected:
    void SetListeners() override;
    void OnPressOutside() override {}       // what is written would be lost

private:
    void Send();

    InputField inputText{this, "inputText"};
    Button btnSend{this, "btnSend"};
};
