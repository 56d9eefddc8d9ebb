#pragma once
#include "core/Popup.h"

class SuperInviteButtonsLayout;

// Now and then, in place of a plain like: a super invitation would be seen first.
class SuperInviteSuggestionPopup : public Popup<SuperInviteSuggestionPopup>
{
    Q_OBJECT
    QML_ELEMENT

public:
    SuperInviteSuggestionPopup* SetData(std::function<void()> onSendClicked);

private:
    Widget<SuperInviteButtonsLayout> mButtons{this, "mButtons"};
};
