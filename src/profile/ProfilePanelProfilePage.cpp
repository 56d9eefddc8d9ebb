#include "profile/ProfilePanelProfilePage.h"
#include "core/Strings.h"
#include "engine/Device.h"
#include "engine/QmlClass.h"
#include "profile/ProfileCardLayout.h"
#include "profile/ProfilePanelHeadToHeadItem.h"
#include "ui/TooltipPopup.h"

void ProfilePanelProfilePage::SetData(const User& user)
{
    profileCardLayout->SetData(user);
    txtTrophyCount.SetText(QString::number(user.trophyCount));
    txtBestTrophyCount.SetText(QString::number(user.bestTrophyCount));
    txtWinCount.SetText(QString::number(user.totalWonCount));
    txtWinStreak.SetText(QString::number(user.bestWinStreak));
    txtUserID.SetText(user.uid);
    goUserID.SetActive(user.IsMe());
    headToHeadItem.SetActive(!user.IsMe());
    if (!user.IsMe())
        headToHeadItem->SetData(user);
}

void ProfilePanelProfilePage::SetListeners()
{
    BaseLayout::SetListeners();
    WhenClicked(btnCopyUserID, [this] {
        Device::SetClipboard(txtUserID.Text());
        if (!mTooltip)
            mTooltip = TooltipPopup::Create(View(this))->SetData(btnCopyUserID, GetString(Strings::COPIED_TO_CLIPBOARD));
    });
}

QML_CLASS(ProfilePanelProfilePage)
#include "moc_ProfilePanelProfilePage.cpp"
