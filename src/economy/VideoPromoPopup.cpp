/*
 * Offers coins for a video and tells beforehand whether one is due. A watched video sets
 * rewardEarned and makes the claim owed; the popup then waits for the server's answer to the claim
 * and closes on it. On the way out, HideImmediately passes rewardEarned to the callback that was
 * given to Open.
 */
#include "economy/VideoPromoPopup.h"
#include "app/App.h"
#include "core/Strings.h"
#include "economy/AdManager.h"
#include "economy/RewardLook.h"
#include "engagement/ReminderManager.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include "protocol/WebSocketDataType.h"

bool VideoPromoPopup::CanWatch()
{
    // With a benefit_count of 3, a used_count of 2 still allows a video and 3 does not. The time
    // in available_at must have passed as well.
    const WatchEarnData& videos = AppPlayer::Instance()->GetMyUser().watch_earn;
    return videos.available && videos.used_count < AppConfig::Instance()->GetParams().GetWatchEarnParams().benefit_count
        && Clock::FromServer(videos.available_at) < Clock::GetEpochTimeSec();
}

void VideoPromoPopup::Open(std::function<void(bool)> onClose)
{
    static QPointer<VideoPromoPopup> sPopup;
    // The QPointer is null once the former popup has been deleted, so only a living one is hidden.
    if (sPopup)
        sPopup->Hide();
    sPopup = CreatePopup<VideoPromoPopup>(true)->SetData(AppConfig::Instance()->GetParams().GetWatchEarnParams().reward_coin_count, std::move(onClose));
    sPopup->Show();
}

VideoPromoPopup* VideoPromoPopup::SetData(int amount, std::function<void(bool)> onClose)
{
    txtTitle.SetText(GetString(Strings::MAIN_PAGE_VIDEO_PROMO_POPUP_TITLE, RewardLook::GetAmountText(amount)));
    // A full turn ends where it began, so the loop has no visible jump.
    Tween::Rotate(imgLight, -360, 30).Loop();
    mOnClose = std::move(onClose);
    return this;
}

void VideoPromoPopup::SetListeners()
{
    Popup::SetListeners();
    WhenClicked(btnWatch, [this] { Watch(); });
}

void VideoPromoPopup::Watch()
{
    AdManager::Instance()->ShowVideo("coin", [popup = QPointer(this)](AdResult result) {
        if (result != AdResult::WATCHED)
            return;
        // Only the flag and the button need the popup. The claim stands outside this test, so the
        // coins are asked for even if the popup went away during the video.
        if (popup) {
            popup->rewardEarned = true;
            popup->btnWatch.SetInteractable(false);
        }
        App::Instance()->owedClaims.Owe(WebSocketDataType::CLAIM_VIDEO_PROMO_REQUEST);
    });
}

void VideoPromoPopup::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data)
{
    Popup::OnWebSocketDataReceive(dataType, data);
    if (dataType == WebSocketDataType::CLAIM_VIDEO_PROMO_RESPONSE)
        Hide();
}

void VideoPromoPopup::OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error)
{
    Popup::OnWebSocketErrorDataReceived(data, dataType, error);
    // After NOT_SIGNED_IN the popup stays open, and the response can still close it.
    if (dataType == WebSocketDataType::CLAIM_VIDEO_PROMO_REQUEST && error != Connection::NOT_SIGNED_IN)
        Hide();             // no more videos are paid today
}

void VideoPromoPopup::OnHide()
{
    Popup::OnHide();
    ReminderManager::Instance()->OnReminderClosed(0);
}

void VideoPromoPopup::HideImmediately(bool willItBeDestroyed)
{
    // The member is emptied before the call, so the callback runs at most once, even if it leads
    // back into this method. The empty default is skipped.
    if (const auto onClose = std::exchange(mOnClose, {}))
        onClose(rewardEarned);
    Popup::HideImmediately(willItBeDestroyed);
}

QML_CLASS(VideoPromoPopup)
#include "moc_VideoPromoPopup.cpp"
