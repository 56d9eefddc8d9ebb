#pragma once
#include "core/BaseLayout.h"

// Counts down to the match in a lobby's chat, with a sound each second. Afterwards it says that the match has started.
class GameStartingChatItemLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(const QString& title, double remainingTime, int categoryId);

private:
    void ShowStarted(bool isStarted);

    Image imgCategoryIcon{this, "imgCategoryIcon"};
    View rtProgressImage{this, "rtProgressImage"};
    Label txtTime{this, "txtTime"};
    Label txtStartingTitle{this, "txtStartingTitle"};
    Label txtGameStarted{this, "txtGameStarted"};
};
