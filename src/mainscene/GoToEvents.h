#pragma once
#include "core/Event.h"
#include <optional>

enum class CurrencyType;

// Raised by any screen to send the player to a page of the main scene, which closes what covers it.
struct GoToEvents
{
    inline static const Event<std::optional<CurrencyType>> GO_TO_SHOP_EVENT;        // in the main scene only: see ScreenServices::OpenShop
    inline static const Event<> GO_TO_TROPHY_ROAD_EVENT;
    inline static const Event<> GO_TO_PRIVATE_CHAT_EVENT;
    inline static const Event<CurrencyType> ON_HEADER_BUTTON_CLICKED;               // the plus of a header has led to the shop
};
