#pragma once
#include "core/BaseLayout.h"

struct User;

// The coins and gems that the player can spend between two questions.
class BoosterPanelHeaderLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(int gemCount, int coinCount);
    void UpdateWithoutAnim(const User& newUser);
    void UpdateWithAnim(const User& newUser);           // what has changed counts up or down

private:
    Label txtCoinCount{this, "txtCoinCount"};
    Label txtGemCount{this, "txtGemCount"};
    int mCoins = 0, mGems = 0;                          // what it shows, or counts to
};
