#pragma once
#include "core/Popup.h"
#include "protocol/MatchData.h"

class BetSelectionEvent
{
public:
    virtual ~BetSelectionEvent() = default;
    virtual void OnBetChange(BetType betType) = 0;
};

// Lets the player choose a coin stake from Params::bets, and then closes. The listener hears only of a stake that differs from the last.
class BetSelectionPopup : public Popup<BetSelectionPopup>
{
    Q_OBJECT
    QML_ELEMENT

public:
    BetSelectionPopup* AddListener(BetSelectionEvent* listener)
    {
        mListener = listener;
        return this;
    }
    BetSelectionPopup* SetSelectedBetType(BetType betType)
    {
        mLastSelectedBet = betType;
        return this;
    }

protected:
    void PrepareUi() override;

private:
    View mBetItemReference{this, "mBetItemReference"};
    BetSelectionEvent* mListener = nullptr;
    inline static BetType mLastSelectedBet = BetType::BET100;
};
