#pragma once

// Hears which category a member of the lobby suggests.
class IAdvicePopupEvent
{
public:
    virtual ~IAdvicePopupEvent() = default;
    virtual void OnAdviceCategoryClicked(int categoryId) = 0;
};
