#pragma once
#include "boosters/BaseAutoBoosterLayout.h"
#include "core/Event.h"

// The quick attack between two questions: one tap throws the cheapest obstacle at the rival who is just ahead.
class AutoBoosterLayout : public BaseAutoBoosterLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    inline static const Event<int, QPointF> AUTO_BOOSTER_REQUEST_SENT_EVENT;       // which booster, and where its flight begins
    static QString GetAvailablePlayerId();                                          // the rival who would be hit; empty: nobody

protected:
    bool IsAllowed() const override;
    void OnButtonClick() override;
};
