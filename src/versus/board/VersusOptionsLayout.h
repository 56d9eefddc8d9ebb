#pragma once
#include "core/BaseController.h"

// The button with the menu of the open duel, in which the player can give up.
class VersusOptionsLayout : public BaseController
{
    Q_OBJECT
    QML_ELEMENT

protected:
    void SetListeners() override;
    void PrepareUi() override;
    void OnUpdate() override;
    void OnEventReceive(int e, const QVariantList& datas) override;
    void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error) override;

private:
    void CheckOptionButtonCanBeClicked();
    void OpenPopup();
    void HidePopup();
    void AskToResign();

    Button btnOpenOptions{this, "btnOpenOptions"};
    Button btnHide{this, "btnHide"};
    Button btnResign{this, "btnResign"};
    View cgPopup{this, "cgPopup"};
    View imgMenu{this, "imgMenu"};
    bool mIsPopupOpen = false;
};
