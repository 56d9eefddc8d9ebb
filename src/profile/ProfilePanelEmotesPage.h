#pragma once
#include "core/BaseLayout.h"

struct User;

// The emote packs that a player may use.
class ProfilePanelEmotesPage : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(const User& user, const std::function<void(int id)>& onEmotePackSelected);
    void UpdateUI();
};
