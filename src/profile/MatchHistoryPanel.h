#pragma once
#include "core/Panel.h"

// The player's past matches, those of each mode on a tab of its own.
class MatchHistoryPanel : public Panel<MatchHistoryPanel>
{
    Q_OBJECT
    QML_ELEMENT

public:
    static MatchHistoryPanel* Open(bool isOpenedForZindleMode = false);
};
