#pragma once
#include "boosters/obstacles/ObstacleLayout.h"

class FlowerBooster;

class IFlowerBoosterEvent
{
public:
    virtual ~IFlowerBoosterEvent() = default;
    virtual void OnFlowerFirstCleaned(FlowerBooster* flowerBooster) = 0;
};

// Flowers on the answers, which a finger brushes aside: the faster the finger, the farther they fly. A tap only makes one wiggle.
// Between them the answers can be reached.
class FlowerBooster : public ObstacleLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    inline static const QString TAG = "FlowerBooster";      // the View::Tag of every flower

    static FlowerBooster* Create(const View& parent) { return FromTemplate<FlowerBooster>("Prefabs/Boosters/FlowerBooster", parent); }
    FlowerBooster* AddListener(IFlowerBoosterEvent* listener);
    void AddFlower();                                       // a second set of flowers
    void GetCleaned(std::function<void()> onComplete);      // a booster takes all flowers away at once

    // pointer: the finger's place, in the coordinates of View::WorldPosition.
    void OnDrag(QPointF pointer);
    void OnPointerClick(QPointF pointer);

protected:
    void OnAwake() override;
    void OnUpdate() override;

private:
    void ShowFlowers(const ViewList<>& flowers);
    void TakeFinger();                                      // takes the finger from the answer below, which then isn't pressed
    void OnFlowerPushed(const View& flower, QPointF pointer);
    void OnFlowerFirstClick(const View& flower);
    void OnFlowerEscapeAnimComplete(const View& flower);
    bool IsMoving(const View& flower) const { return mMovingFlowers.contains(flower.Item()); }

    ViewList<> flowers{this, "flower"};
    ViewList<> doubleFlowers{this, "doubleFlower"};

    IFlowerBoosterEvent* mListener = nullptr;
    QHash<QQuickItem*, QPointF> mFlowerPositions;           // the place where each flower appeared
    QSet<QQuickItem*> mMovingFlowers;
    QPointF mPressPosition, mLastPosition;
    std::optional<QPointF> mLastPositionForSound;           // where this drag last made a sound
    bool mIsHeld = false, mIsFirstCleaned = false;
};
