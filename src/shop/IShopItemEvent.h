#pragma once

struct VXProduct;

class IShopItemEvent
{
public:
    virtual ~IShopItemEvent() = default;
    virtual void OnShopItemClicked(const VXProduct& product) = 0;
};
