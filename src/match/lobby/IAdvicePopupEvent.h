#pragma once

// Hears which category a member of the room wishes for.
class IAdvicePopupEvent
{
public:
    virtual ~IAdvicePopupEvent() = default;
    virtual void OnAdviceCategoryClicked(int categoryId) = 0;
};
