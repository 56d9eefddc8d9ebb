#pragma once
#include "core/BaseLayout.h"

// Tells in a lobby's chat what will be played, in the colour of that category.
class CategoryChangedChatItemLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(const QString& info, int categoryId);

private:
    Label txtItem{this, "txtItem"};
    Image imgItem{this, "imgItem"};
    View imgBG{this, "imgBG"};
};
