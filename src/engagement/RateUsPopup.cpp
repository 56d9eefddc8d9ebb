#include "engagement/RateUsPopup.h"
#include "app/AppConfig.h"
#include "core/Strings.h"
#include "engagement/ReminderManager.h"
#include "engine/QmlClass.h"

namespace {
constexpr int GOOD = 4;                                     // the rating is good from this number of stars
constexpr double THANKS_AFTER = 0.5, CLOSES_AFTER = 1.5;    // until THANKS_AFTER the player can still tap another star
constexpr double GAIN_TIME = 4.5;                           // the next reminder waits until the reward's coins have flown to the header
}

RateUsPopup* RateUsPopup::AddListener(IRateSucceedEvent* listener)
{
    mListener = listener;
    return this;
}

void RateUsPopup::SetListeners()
{
    Popup::SetListeners();
    for (int i = 0; i < buttons.size(); ++i)
        WhenClicked(buttons[i], [this, i] { CheckReview(i); });
}

void RateUsPopup::PrepareUi()
{
    Popup::PrepareUi();
    txtMessage.SetText(GetString(Strings::RATE_US, GetCultureInfo().toString(AppConfig::Instance()->GetParams().rate_reward_amount)));
}

void RateUsPopup::CheckReview(int star)
{
    mStars = star + 1;
    for (int i = 0; i < starImages.size(); ++i)
        starImages[i].SetAlpha(i < mStars ? 1 : 0);
    Tween::Cancel(mThanks);
    mThanks = Tween::Delay(this, THANKS_AFTER, [this] {
        txtMessage.SetText(GetString(Strings::RATE_US_THANKS));
        for (const Button& button : std::as_const(buttons))
            button.SetInteractable(false);
        mThanks = Tween::Delay(this, CLOSES_AFTER, [this] { Hide(); });
    });
}

void RateUsPopup::OnHide()
{
    Popup::OnHide();
    const bool isGood = mStars >= GOOD;
    if (isGood && mListener)
        mListener->OnRateSucceed();
    ReminderManager::Instance()->OnReminderClosed(isGood ? GAIN_TIME : 0);
}

QML_CLASS(RateUsPopup)
#include "moc_RateUsPopup.cpp"
