#pragma once
#include "core/BaseLayout.h"

enum class FriendlyBetType;

// Tells in a lobby's chat what the loser buys.
class BetChangedChatItemLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(const QString& info, FriendlyBetType betType);

private:
    Label txtItem{this, "txtItem"};
    Image imgItem{this, "imgItem"};
};
