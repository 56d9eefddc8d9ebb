#pragma once
#include "core/BaseSceneController.h"

class AvatarView;

// Where matches are played. That is still to come: so far it searches for rivals for a moment, gives up before a match begins
// in which the others would wait for this player, and leads home.
class GameSceneController : public BaseSceneController
{
    Q_OBJECT
    QML_ELEMENT

public:
    void OnEventReceive(int e, const QVariantList& datas) override;

protected:
    void SetListeners() override;
    void PrepareUi() override;
    void OnStart() override;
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
    Widget<AvatarView> myAvatar{this, "myAvatar"};
    bool mIsOver = false;
};
