#pragma once
#include "core/Event.h"
#include <optional>

enum class CurrencyType;

// Any screen may send these events, to lead the player to another part of the main scene.
struct GoToEvents
{
    inline static const Event<std::optional<CurrencyType>> GO_TO_SHOP_EVENT;        // heard only in the main scene: elsewhere call ScreenServices::OpenShop()
    inline static const Event<> GO_TO_TROPHY_ROAD_EVENT;                        // the sender has opened the trophy road: the profile closes
    inline static const Event<> GO_TO_PRIVATE_CHAT_EVENT;
    inline static const Event<CurrencyType> ON_HEADER_BUTTON_CLICKED;               // the plus button beside a balance has opened the shop
};
