#pragma once
#include "core/Popup.h"
#include "protocol/MatchData.h"

class BetSelectionEvent
{
public:
    virtual ~BetSelectionEvent() = default;
    virtual void OnBetChange(BetType betType) = 0;
};

// The coin stakes of the server's list, the smallest first. It tells when another one than the last is chosen, and closes.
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
