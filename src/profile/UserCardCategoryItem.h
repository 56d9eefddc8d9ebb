#pragma once
#include "core/BaseLayout.h"

class UserCardCategoryItem;

class ISwipeCardCategoryItemHandler
{
public:
    virtual ~ISwipeCardCategoryItemHandler() = default;
    virtual void OnCategoryItemClicked(UserCardCategoryItem* categoryItem) = 0;
};

// One of the categories on a player's card.
class UserCardCategoryItem : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(int categoryId, ISwipeCardCategoryItemHandler* handler);       // an unknown category hides the item

protected:
    void SetListeners() override;

private:
    Button btnItem{this, "btnItem"};
    View imgBackground{this, "imgBackground"};
    Image imgIcon{this, "imgIcon"};
    Label txtTitle{this, "txtTitle"};
    ISwipeCardCategoryItemHandler* mHandler = nullptr;
};
