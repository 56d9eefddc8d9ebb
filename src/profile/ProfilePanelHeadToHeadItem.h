#pragma once
#include "core/BaseController.h"
#include "protocol/User.h"

class AvatarView;
struct VersusSessionData;

// The score between the signed-in player and another one, and a button for their next duel or the one that runs.
class ProfilePanelHeadToHeadItem : public BaseController
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(const User& opponent);

protected:
    void SetListeners() override;
    void OnEventReceive(int e, const QVariantList& datas) override;
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;

private:
    enum Invitation { NONE, ASKED, SENT };      // SENT: confirmed by the server
    void SetInvitation(Invitation invitation);
    void Refresh();
    int GetActiveMatchId() const;               // 0: none
    void Invite();

    Widget<AvatarView> avFirstPlayer{this, "avFirstPlayer"};
    Widget<AvatarView> avSecondPlayer{this, "avSecondPlayer"};
    Label txtFirstUsername{this, "txtFirstUsername"};
    Label txtSecondUsername{this, "txtSecondUsername"};
    View goScores{this, "goScores"};
    Label txtFirstScore{this, "txtFirstScore"};
    Label txtSecondScore{this, "txtSecondScore"};
    Button btnVsRequest{this, "btnVsRequest"};  // asks for the first duel; btnRematch for the others
    Button btnRematch{this, "btnRematch"};
    Button btnGoToActiveMatch{this, "btnGoToActiveMatch"};
    View goRematchSent{this, "goRematchSent"};
    User mOpponent;
    Invitation mInvitation = NONE;
};
