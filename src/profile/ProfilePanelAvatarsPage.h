#pragma once
#include "core/BaseController.h"

enum class CurrencyType;
struct User;

// The avatars that a player may use and his own picture. On his own profile he chooses one of them.
class ProfilePanelAvatarsPage : public BaseController
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(const User& user);
    void OnProfileUploadSelected();                     // offers what the player can do for a picture of his own
    void UploadScreen();                                // he chooses one
    void GoToShop(CurrencyType currencyType);
    void GoToTrophyRoad();

    bool isUploadingSecondTime = false;                 // the picture that is on its way is paid with gems
};
