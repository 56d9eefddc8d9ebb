#pragma once
#include "core/BaseLayout.h"

struct User;

// The covers that a player may use.
class ProfilePanelCoversPage : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(const User& user);
};
