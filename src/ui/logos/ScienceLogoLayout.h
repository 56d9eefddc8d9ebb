#pragma once
#include "ui/logos/CategoryLogoLayout.h"

// Two vessels in which the liquid sways; bubbles rise from them and burst.
class ScienceLogoLayout : public CategoryLogoLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    static ScienceLogoLayout* Create(const View& parent) { return Make<ScienceLogoLayout>(parent, "ScienceLogoLayout"); }

protected:
    void OnStart() override;

private:
    void StartLiquidAnimation(const View& mask, const View& back, const View& front);
    void StartBottle1Animation(int luckyNumber);
    void StartBottle2Animation(int luckyNumber);
    void Rise(const View& bubble, QPointF from, double height, double sway, const View& particle, double pause, const std::function<void()>& next);

    View mBobble1Particle{this, "mBobble1Particle"};
    View mBobble2Particle{this, "mBobble2Particle"};
    View imgBottle1Bubble1{this, "imgBottle1Bubble1"};
    View imgBottle1Bubble2{this, "imgBottle1Bubble2"};
    View imgBottle2Bubble1{this, "imgBottle2Bubble1"};
    View imgBottle2Bubble2{this, "imgBottle2Bubble2"};
    View rtLiquidMask1{this, "rtLiquidMask1"};
    View rtLiquidBack1{this, "rtLiquidBack1"};
    View rtLiquidFront1{this, "rtLiquidFront1"};
    View rtLiquidMask2{this, "rtLiquidMask2"};
    View rtLiquidBack2{this, "rtLiquidBack2"};
    View rtLiquidFront2{this, "rtLiquidFront2"};
    QPointF mBottle1Bubble1FirstPos, mBottle1Bubble2FirstPos, mBottle2Bubble1FirstPos, mBottle2Bubble2FirstPos;
};
