#pragma once
#include "core/BaseLayout.h"

class AvatarView;
struct DeltaTrophyData;
struct Player;

class IGameEndPlayerLayoutEvent
{
public:
    virtual ~IGameEndPlayerLayoutEvent() = default;
    virtual void OnPlayerLayoutClicked(const QString& playerUid) = 0;
};

// A player's row in the results of a match. Strangers can be challenged to a duel from here.
class GameEndMiniProfilePanel : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(const Player& player, const DeltaTrophyData& deltaTrophyData, int rank, bool isFriendly);
    QString GetPlayerId() const { return mUid; }
    void AddListener(IGameEndPlayerLayoutEvent* listener) { mListener = listener; }

protected:
    void SetListeners() override;
    void OnEventReceive(int e, const QVariantList& datas) override;

private:
    void SendDuel();
    void SetDuelSent(bool isSent);

    Widget<AvatarView> avatar{this, "avatar"};
    Image imgCover{this, "imgCover"};
    View imgCoverBack{this, "imgCoverBack"};
    Image imgTrophy{this, "imgTrophy"};
    Label txtNickname{this, "txtNickname"};
    Label txtScore{this, "txtScore"};
    Label txtTrophy{this, "txtTrophy"};
    Label txtRank{this, "txtRank"};
    Button btnLayout{this, "btnLayout"};
    Button btnSendDuel{this, "btnSendDuel"};
    View lblDuelSent{this, "lblDuelSent"};

    IGameEndPlayerLayoutEvent* mListener = nullptr;
    QString mUid;
};
