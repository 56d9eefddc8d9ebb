#pragma once
#include "core/BaseController.h"

// The home page, the middle one of the main scene.
class MainPageController : public BaseController
{
    Q_OBJECT
    QML_ELEMENT

public:
    inline static const int FIND_MATCH_RESPONSE_OK_EVENT = EventManager::GetNewEventId();           // a match is being searched
    inline static const int START_BUTTON_CLICKED_EVENT = EventManager::GetNewEventId();             // GameMode; a play spends energy
    inline static const int SHARE_POPUP_ON_SHARED_EVENT = EventManager::GetNewEventId();            // ShareResult
    inline static const int START_MATCH_ENERGY_NOT_ENOUGH_EVENT = EventManager::GetNewEventId();    // GameMode

    void OnEnergyHeaderClicked();
};
