/*
 * Wires the two buttons to the popup that contains them and fills in the send button's text and
 * its gem price from the app's parameters.
 */
#include "versus/swipe/SuperInviteButtonsLayout.h"
#include "app/AppConfig.h"
#include "core/Extension.h"
#include "core/Strings.h"
#include "engine/QmlClass.h"

void SuperInviteButtonsLayout::SetData(BaseLayout* popup, std::function<void()> onSendClicked)
{
    WhenClicked(btnBack, [popup] { popup->Hide(); });
    WhenClicked(btnSend, [popup, onSendClicked] {
        // The callback may be empty, and calling an empty std::function throws. It runs before the
        // popup starts to hide.
        if (onSendClicked)
            onSendClicked();
        popup->Hide();
    });
}

void SuperInviteButtonsLayout::PrepareUi()
{
    BaseLayout::PrepareUi();
    txtBtnSend.SetText(Extension::ToVXUpper(GetString(Strings::SUPER_INVITE_TUTORIAL_BTN_SEND)));
    txtBtnSendGemPrice.SetText(QString::number(AppConfig::Instance()->GetParams().matchup_swipe_superlike_gem_cost));
}

QML_CLASS(SuperInviteButtonsLayout)
#include "moc_SuperInviteButtonsLayout.cpp"
