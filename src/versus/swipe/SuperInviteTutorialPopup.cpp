/*
 * Fills the texts with the rival's name and builds a card from the player's own user data, marked
 * as a super like so that the card shows its super like banner. The buttons get this popup to
 * close and the callback to run on sending.
 */
#include "versus/swipe/SuperInviteTutorialPopup.h"
#include "app/AppPlayer.h"
#include "core/Strings.h"
#include "engine/QmlClass.h"
#include "versus/swipe/SuperInviteButtonsLayout.h"
#include "versus/swipe/SwipeCardLayout.h"

SuperInviteTutorialPopup* SuperInviteTutorialPopup::SetData(const QString& oppNickName, std::function<void()> onSendClicked)
{
    txtTitle.SetText(GetString(Strings::SUPER_INVITE_TUTORIAL_TITLE, oppNickName));
    txtDesc.SetText(GetString(Strings::SUPER_INVITE_TUTORIAL_DESC, oppNickName));
    txtCardUpperTitle.SetText(GetString(Strings::SUPER_INVITE_TUTORIAL_CARD_UPPER_TITLE, oppNickName));

    SwipeCardItem mine;
    mine.user = AppPlayer::Instance()->GetMyUser().ToSwipeUser();
    mine.reason = SwipeCardShowReason::SUPERLIKE;
    mine.action = SwipeListItemActionType::SUPERLIKE;
    // No handler is needed: the card checks for null before it reports a drag or a swipe.
    mSwipeCardLayout->SetData(mine, nullptr);
    mSwipeCardLayout.SetBlockRaycast(false);        // the card can't be swiped here

    mButtons->SetData(this, std::move(onSendClicked));
    return SetCancelable(true);
}

QML_CLASS(SuperInviteTutorialPopup)
#include "moc_SuperInviteTutorialPopup.cpp"
