#pragma once
#include "core/BaseLayout.h"

// Whether to send a super invitation, and what it costs.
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
