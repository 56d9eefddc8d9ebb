#pragma once
#include "boosters/obstacles/ObstacleLayout.h"

class MudLayer;
class MugBooster;

class IMugBoosterEvent
{
public:
    virtual ~IMugBoosterEvent() = default;
    virtual void OnMugFirstCleaned(MugBooster* mugBooster) = 0;
};

// The booster MUD: mud over the answers, which a finger wipes away. An answer takes taps where it is clean, see AnswerButtonLayout::SetMugObject.
class MugBooster : public ObstacleLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    static MugBooster* Create(const View& parent) { return FromTemplate<MugBooster>("Prefabs/Boosters/MugBooster", parent); }
    MugBooster* AddListener(IMugBoosterEvent* listener);
    void AddMug();                                          // a second layer of mud: the answers don't get quite clean any more
    void GetCleaned(std::function<void()> onComplete);      // a booster takes the mud away, one answer after the other

    // pointer: the finger's place, in the coordinates of View::WorldPosition.
    void OnDrag(QPointF pointer);
    void OnPointerClick(QPointF pointer);                   // some buttons can be pressed through the mud

protected:
    void OnStart() override;
    void OnUpdate() override;

private:
    void FillNextMug();
    void Wipe(QPointF to);

    ViewList<Widget<MudLayer>> mMugs{this, "mMug"};
    int mFilledMugs = 0;
    IMugBoosterEvent* mListener = nullptr;
    QPointF mPressPosition, mLastPosition, mLastPositionForSound;
    bool mIsHeld = false, mIsFirstCleaned = false;
};
