#pragma once
#include "core/BaseSceneController.h"

// Where matches are played. So far it only searches for rivals: when they are found it says so and leads home.
class GameSceneController : public BaseSceneController
{
    Q_OBJECT
    QML_ELEMENT

public:
    void OnEventReceive(int e, const QVariantList& datas) override;

protected:
    void SetListeners() override;
    void PrepareUi() override;
    void OnBackPressed() override;
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;

private:
    void CancelSearch();
    void EndSearch();
    static void GoHome();

    Button btnCancel{this, "btnCancel"};
    Label txtTitle{this, "txtTitle"};
    Label txtResult{this, "txtResult"};
    View seats{this, "seats"};
    View myAvatar{this, "myAvatar"};
    bool mIsOver = false;
};
