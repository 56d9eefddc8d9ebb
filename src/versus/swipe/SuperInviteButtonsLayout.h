#pragma once
#include "core/BaseLayout.h"

// The buttons below an offered super invitation: one sends it and shows its price, the other goes back.
class SuperInviteButtonsLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(BaseLayout* popup, std::function<void()> onSendClicked);       // either button closes the popup

protected:
    void PrepareUi() override;

private:
    Button btnBack{this, "btnBack"};
    Button btnSend{this, "btnSend"};
    Label txtBtnSend{this, "txtBtnSend"};
    Label txtBtnSendGemPrice{this, "txtBtnSendGemPrice"};
};
