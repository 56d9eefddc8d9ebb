#pragma once
#include "core/BaseController.h"
#include "protocol/VersusMatchData.h"

class AvatarView;

// A player's card in the result of a duel.
class VersusGameEndPlayerLayoutNew : public BaseController
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(const Player& player, bool isWinner, VersusGameEndType versusGameEndType);

protected:
    void SetListeners() override;
    void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error) override;

private:
    void CheckAddFriendButton();

    Button btnAddFriend{this, "btnAddFriend"};
    Button btnOppAvatar{this, "btnOppAvatar"};
    Label txtScore{this, "txtScore"};
    Label txtNickname{this, "txtNickname"};
    Widget<AvatarView> avUser{this, "avUser"};
    Image imgCover{this, "imgCover"};
    View goWinnerBanner{this, "goWinnerBanner"};
    View goResignedBanner{this, "goResignedBanner"};
    View goExpiredBanner{this, "goExpiredBanner"};
    Player mPlayer;
};
