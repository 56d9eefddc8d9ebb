#pragma once
#include "core/BaseLayout.h"

class AvatarView;
class IGameEndPlayerLayoutEvent;
struct Player;

// A player's column in the results of a match, for a template that sets the players side by side: what the player has won or lost,
// between two waving arms.
class GameEndPanelPlayerLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(const Player& player, int plusCoin, int deltaTrophy, int rank, int deltaBet, bool isFriendly, const Sprite& betSprite);
    void SetCircleImage(const Sprite& circleSprite) { imgCircle.SetSprite(circleSprite); }
    void PauseAnimations();
    void ResumeAnimations();
    void AddListener(IGameEndPlayerLayoutEvent* listener) { mListener = listener; }

protected:
    void SetListeners() override;

private:
    Button btnLayout{this, "btnLayout"};
    Label txtNickname{this, "txtNickname"};
    Label txtPlusCoin{this, "txtPlusCoin"};
    Label txtPlusTrophy{this, "txtPlusTrophy"};
    Label txtFinalScore{this, "txtFinalScore"};
    Label txtDeltaBet{this, "txtDeltaBet"};
    Label txtRank{this, "txtRank"};
    Widget<AvatarView> imgProfile{this, "imgProfile"};
    Image imgCircle{this, "imgCircle"};
    View imgTrophy{this, "imgTrophy"};
    View imgCoin{this, "imgCoin"};
    Image imgBetIcon{this, "imgBetIcon"};
    ViewList<> mArms{this, "mArm"};

    IGameEndPlayerLayoutEvent* mListener = nullptr;
    QList<TweenId> mWaving;
    QString mUid;
};
