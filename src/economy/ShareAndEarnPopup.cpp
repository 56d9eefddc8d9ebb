#include "economy/ShareAndEarnPopup.h"
#include "app/AppConfig.h"
#include "core/Strings.h"
#include "engine/QmlClass.h"
#include "mainscene/MainPageController.h"

ShareAndEarnPopup* ShareAndEarnPopup::SetData(std::function<void()> onShareButtonClicked)
{
    mShareButtonAction = std::move(onShareButtonClicked);
    return this;
}

void ShareAndEarnPopup::SetListeners()
{
    Popup::SetListeners();
    WhenClicked(btnShare, [this] {
        if (mShareButtonAction)
            mShareButtonAction();
        Hide();
    });
}

void ShareAndEarnPopup::PrepareUi()
{
    Popup::PrepareUi();
    const bool isPaid = MainPageController::IsSharingPaid();
    imgCoin.SetActive(isPaid);
    txtTitle.SetText(isPaid ? GetString(Strings::MAIN_PAGE_SHARE_EARN_POPUP_TITLE, GetCultureInfo().toString(AppConfig::Instance()->GetParams().share_reward_amount))
                     : GetString(Strings::MAIN_PAGE_SHARE_POPUP_TITLE));
}

QML_CLASS(ShareAndEarnPopup)
#include "moc_ShareAndEarnPopup.cpp"
