#pragma once
#include "core/BaseSceneController.h"
#include "mainscene/MainHeaderLayout.h"
#include "mainscene/PageViewLayout.h"

// The scene in which the player lives after signing in: five pages, and everything that arrives while none of them is
// responsible for it.
class MainSceneController : public BaseSceneController, public IMainHeaderEvent
{
    Q_OBJECT
    QML_ELEMENT

public:
    inline static const int ON_HEADER_BUTTON_CLICKED = EventManager::GetNewEventId();       // CurrencyType; the plus of a header has led to the shop
    inline static const int GO_TO_SHOP_EVENT = EventManager::GetNewEventId();               // CurrencyType, or nothing

    void OnBuyButtonClicked(CurrencyType currencyType) override;

protected:
    void OnAwake() override;
    void OnStart() override;

private:
    static PageViewLayout* PageView() { return PageViewLayout::Instance(); }
};
