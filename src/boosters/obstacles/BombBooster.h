#pragma once
#include "boosters/obstacles/ObstacleLayout.h"

class BombBooster;

class IBombBoosterEvent
{
public:
    virtual ~IBombBoosterEvent() = default;
    virtual void OnBombClick(BombBooster* bombBooster) = 0;     // one of its bombs was touched and begins to explode
    virtual void OnExplosionAnimationOver() = 0;                // the explosion is over
};

// A bomb rolls to and fro over each answer. It explodes under a finger, also when it rolls there by itself.
class BombBooster : public ObstacleLayout
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QStringList explosionSprites MEMBER mExplosionSprites)

public:
    static BombBooster* Create(const View& parent) { return FromTemplate<BombBooster>("Prefabs/Boosters/BombBooster", parent); }
    BombBooster* AddListener(IBombBoosterEvent* listener);
    void SetInteractable(bool isInteractable);                  // whether a touch sets a bomb off

protected:
    void OnAwake() override;
    void OnStart() override;
    void OnUpdate() override;

private:
    double Limit(const View& bomb) const;
    void Roll(const View& bomb, int direction);
    void CheckMousePositionByBombs(QPointF pointer);
    void StartExplosionAnimation(const View& bomb);

    ViewList<> mBombObjects{this, "mBombObject"};
    ViewList<> mSparkObjects{this, "mSparkObject"};
    Image imgExplosion{this, "imgExplosion"};
    View imgLight{this, "imgLight"};

    IBombBoosterEvent* mListener = nullptr;
    QStringList mExplosionSprites;
    bool mIsInteractable = true, mIsMouseButtonDown = false;
};
