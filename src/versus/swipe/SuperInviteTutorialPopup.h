#pragma once
#include "core/Popup.h"

class SuperInviteButtonsLayout;
class SwipeCardLayout;

// Explains the first super invitation. It shows the player's own card as the rival would see it.
class SuperInviteTutorialPopup : public Popup<SuperInviteTutorialPopup>
{
    Q_OBJECT
    QML_ELEMENT

public:
    SuperInviteTutorialPopup* SetData(const QString& oppNickName, std::function<void()> onSendClicked);

private:
    Label txtTitle{this, "txtTitle"};
    Label txtDesc{this, "txtDesc"};
    Label txtCardUpperTitle{this, "txtCardUpperTitle"};
    Widget<SwipeCardLayout> mSwipeCardLayout{this, "mSwipeCardLayout"};
    Widget<SuperInviteButtonsLayout> mButtons{this, "mButtons"};
};
