/*
 * Passes itself and the send callback on to the button row, whose buttons then close this popup,
 * and lets the player cancel it.
 */
#include "versus/swipe/SuperInviteSuggestionPopup.h"
#include "engine/QmlClass.h"
#include "versus/swipe/SuperInviteButtonsLayout.h"

SuperInviteSuggestionPopup* SuperInviteSuggestionPopup::SetData(std::function<void()> onSendClicked)
{
    mButtons->SetData(this, std::move(onSendClicked));
    return SetCancelable(true);
}

QML_CLASS(SuperInviteSuggestionPopup)
#include "moc_SuperInviteSuggestionPopup.cpp"
