#pragma once
#include "core/BaseLayout.h"

class IceBooster;

class IIceBoosterEvent
{
public:
    virtual ~IIceBoosterEvent() = default;
    virtual void OnIceCleaned(IceBooster* iceBooster) = 0;     // the block is destroyed at the end of this frame
};

// A block of ice over one answer. Each tap cracks it further, the last one breaks it.
//
//     IceBooster::Create(answers)->SetClickLife(3)->AddListener(this);
class IceBooster : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    static IceBooster* Create(const View& parent) { return FromTemplate<IceBooster>("Prefabs/Boosters/IceBooster", parent); }
    IceBooster* AddListener(IIceBoosterEvent* listener);
    IceBooster* SetClickLife(int count);
    IceBooster* SetInteractable(bool isInteracting);

    // What lies above the ice takes its touches: then the ice watches the finger itself.
    void SetMugBooster(bool isUsedMugBooster) { mIsUsedMugBooster = isUsedMugBooster; }
    void SetFlowerBooster(bool isUsedFlowerBooster) { mIsUsedFlowerBooster = isUsedFlowerBooster; }

    void OnBoosterClick(bool isInstantBooster);     // one tap; isInstantBooster: it counts whatever covers the ice

protected:
    void SetListeners() override;
    void OnUpdate() override;

private:
    bool IsCovered() const { return mIsUsedMugBooster || mIsUsedFlowerBooster; }
    void TakeTap();
    void ThrowChips(QPointF place, double spread, int count) const;

    Button btnBooster{this, "btnBooster"};
    View rtCrackMask{this, "rtCrackMask"};

    IIceBoosterEvent* mListener = nullptr;
    int mRemainingClickLife = 1;
    double mMaskWidthForEachClick = 0;
    bool mIsInteracting = true, mIsUsedMugBooster = false, mIsUsedFlowerBooster = false;
};
