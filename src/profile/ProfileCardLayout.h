#pragma once
#include "core/BaseLayout.h"

struct User;

// A player as others see him: figure, cover, name, level, league, and the categories he is good at.
class ProfileCardLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(const User& user);
};
