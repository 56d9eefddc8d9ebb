#pragma once
#include "core/BaseLayout.h"

// A reel of boosters like that of a slot machine: it spins through those that the player may get and stops at the one that it is
// told. The target can come late; until then it spins on.
//
//     reel->SetData(1, icons, highlightedIcons, [] { … });
//     reel->StartAnimation(0.5);
//     reel->SetTarget(4);
class ResetBoosterSlotItem : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    static ResetBoosterSlotItem* Create(const View& parent);
    void SetData(int current, const QList<Sprite>& boosterSprites, const QList<Sprite>& boosterSelectedSprites, std::function<void()> onAnimComplete);
    void StartAnimation(double delay);          // forgets the target; nothing happens while it spins
    void SetTarget(int target) { mTargetItemId = target; }
    void SkipAnimation(bool isSkipped) { mIsSkipped = isSkipped; }         // it stops after the running step

private:
    void Animate();
    void OnStepEnded();
    void Stop(double popTime);
    const Image& ImageAt(int place) const { return images[(mCentre + place + images.size()) % images.size()]; }     // counted from the centre, downwards
    int BoosterBefore(int steps) const;                         // the current one

    ViewList<Image> images{this, "images"};
    QList<Sprite> mBoosterSprites, mBoosterSelectedSprites;
    QList<int> mAvailableBoosters;
    std::function<void()> mOnAnimComplete;
    int mCurrentItemId = 0, mTargetItemId = 0;  // 0: unknown
    int mCentre = 2;                            // which of the images is there
    int mStepsLeft = 0;
    double mAnimTime = 0;                       // of a step
    bool mIsAnimating = false, mIsSkipped = false;
};
