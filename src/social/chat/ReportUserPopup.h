#pragma once
#include "core/Popup.h"
#include "ui/RadioButtonLayout.h"

// Asks what a player has done wrong, and tells the server. It closes when the server has taken the report.
class ReportUserPopup : public Popup<ReportUserPopup>, public IRadioButtonSelectedEvent
{
    Q_OBJECT
    QML_ELEMENT

public:
    ReportUserPopup* SetData(const QString& uid);
    void OnRadioBtnSelected(int id, RadioButtonStatus status) override;

protected:
    void SetListeners() override;
    void OnWebSocketDisconnect() override;
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;
    void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error) override;

private:
    void Send();

    ViewList<Widget<RadioButtonLayout>> radioButtons{this, "radioButton"};
    Button sendButton{this, "sendButton"};
    QString mUid;
    int selectedRadio = 0;
};
