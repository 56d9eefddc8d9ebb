#pragma once
#include "boosters/BaseAutoBoosterLayout.h"

// Picks the cheapest obstacle for a duel.
class VersusAutoBoosterLayout : public BaseAutoBoosterLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    class IVersusAutoBoosterEvent
    {
    public:
        virtual ~IVersusAutoBoosterEvent() = default;
        virtual void OnAutoBoosterClicked(int boosterId, const View& trAutoBoosterLayout) = 0;       // trAutoBoosterLayout: the booster's flight begins there
    };
    void AddListener(IVersusAutoBoosterEvent* listener) { mListener = listener; }
    void SetAllowed(bool isAllowed);                // false: there is no place left for another obstacle

protected:
    int GetCompetingPrice(const BoosterSlotLayout& slot) const override;
    bool IsAllowed() const override { return mIsAllowed; }
    void OnButtonClick() override;

private:
    IVersusAutoBoosterEvent* mListener = nullptr;
    bool mIsAllowed = true;
};
