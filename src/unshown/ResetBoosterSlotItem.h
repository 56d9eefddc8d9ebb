#pragma once
#include "core/BaseLayout.h"

// A reel of boosters, as in a slot machine. It spins through the boosters that the player may get, and stops at the one given to
// SetTarget. The target can come late: until then the reel spins on.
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
    void StartAnimation(double delay);          // forgets the former target; ignored while the reel spins
    void SetTarget(int target) { mTargetItemId = target; }
    void SkipAnimation(bool isSkipped) { mIsSkipped = isSkipped; }         // true: the reel stops after the present step

private:
    void Animate();
    void OnStepEnded();
    void Stop(double popTime);
    const Image& ImageAt(int place) const { return images[(mCentre + place + images.size()) % images.size()]; }     // `place` counts from the centre downwards
    int BoosterBefore(int steps) const;                         // so many steps before the current one

    ViewList<Image> images{this, "images"};
    QList<Sprite> mBoosterSprites, mBoosterSelectedSprites;
    QList<int> mAvailableBoosters;
    std::function<void()> mOnAnimComplete;
    int mCurrentItemId = 0, mTargetItemId = 0;  // 0: not known yet
    int mCentre = 2;                            // index of the image in the centre
    int mStepsLeft = 0;
    double mAnimTime = 0;                       // seconds of the present step
    bool mIsAnimating = false, mIsSkipped = false;
};
