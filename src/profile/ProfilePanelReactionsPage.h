#pragma once
#include "core/BaseLayout.h"

struct User;

// The reactions that a player has at hand, and the others that he owns.
class ProfilePanelReactionsPage : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(const User& user, const std::function<void(int fromId, int toId)>& onReactionChanged);
    void UpdateUI();
};
