#pragma once
#include "core/Popup.h"

class SuperInviteButtonsLayout;

// Opens now and then in place of a plain like, and suggests a super invitation: the rival sees the player's card first.
class SuperInviteSuggestionPopup : public Popup<SuperInviteSuggestionPopup>
{
    Q_OBJECT
    QML_ELEMENT

public:
    SuperInviteSuggestionPopup* SetData(std::function<void()> onSendClicked);

private:
    Widget<SuperInviteButtonsLayout> mButtons{this, "mButtons"};
};
