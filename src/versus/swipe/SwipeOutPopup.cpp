/*
 * Offers ways to go on when the cards have run out: more cards for a video or for gems, or a
 * random opponent. Requests go to the server, and the replies end in OnMoreSwipes or
 * OnMoreRefused. While mIsBuying is set, a new login or a missing answer also counts as an end to
 * the purchase. As long as mSwipePageController is set, hiding the popup hides the page too.
 * SetData must come before PrepareUi, which reads the number of videos watched.
 */
#include "versus/swipe/SwipeOutPopup.h"
#include "app/AnalyticsManager.h"
#include "app/App.h"
#include "core/Strings.h"
#include "economy/AdManager.h"
#include "engine/QmlClass.h"
#include "protocol/SwipeMessages.h"
#include "protocol/WebSocketDataType.h"
#include "shop/ShopPopup.h"
#include "ui/AlertPopup.h"
#include "ui/IndicatorLayout.h"

using enum WebSocketDataType;

namespace {
void Log(const char* event)
{
    AnalyticsManager::Instance()->LogEvent(event);
}
}

SwipeOutPopup* SwipeOutPopup::SetData(int timesWatched, std::function<void()> onAcquired, BaseLayout* page)
{
    swipeMoreAdUsed = timesWatched;
    onMoreSwipesAcquired = std::move(onAcquired);
    mSwipePageController = page;
    // Kept to tell a new duel from a change in the same one.
    if (const auto match = App::Instance()->GetVersusMatchData())
        mMatchId = match->id;
    // The reply sets whether the video is offered, and overrides the limit check in PrepareUi.
    SendWebSocketData(SWIPE_MORE_CAN_WATCH_AD_REQUEST);
    return this;
}

void SwipeOutPopup::SetListeners()
{
    Popup::SetListeners();
    WhenClicked(btnWatch, [this] { WatchAdd(); });
    WhenClicked(btnBuy, [this] {
        if (IsRead())
            BuyWithCurrency();
    });
    btnBaseClose.OnClick([] { Log("swipe_out_close"); });
    WhenClicked(btnRandom, [this] {
        // A second click is ignored while btnRandom reports that it is paying.
        if (!IsRead() || btnRandom.IsPaying())
            return;
        Log("swipe_out_random");
        btnRandom.FindOpponent();
    });
}

void SwipeOutPopup::PrepareUi()
{
    Popup::PrepareUi();
    const Params& params = App::Instance()->GetParams();
    txtAdDesc.SetText("x" + QString::number(params.matchup_swipe_more_ad_item_count));
    txtBuyDesc.SetText("x" + QString::number(params.matchup_swipe_more_gem_item_count));
    txtBuyCost.SetText(QString::number(params.matchup_swipe_more_gem_cost));
    // With a limit of 3, the offer shows after 2 videos and is gone after 3.
    watchContainer.SetActive(swipeMoreAdUsed < params.matchup_swipe_more_ad_limit);
}

// ---- More cards

void SwipeOutPopup::WatchAdd()
{
    Log("swipe_out_watch_ad");
    // The callback captures nothing from the popup, which may be gone when the video ends. The
    // claim goes through App's owedClaims and so doesn't depend on it.
    AdManager::Instance()->ShowVideo("swipe_more_video", [](AdResult result) {
        if (result != AdResult::WATCHED)
            return;
        if (App::Instance()->IsLoggedIn())
            IndicatorLayout::Create()->Show();
        const auto cards = std::make_shared<SwipeMoreRequest>();
        cards->value = SwipeMoreRequestType::AD;
        App::Instance()->owedClaims.Owe(cards);
    });
}

void SwipeOutPopup::BuyWithCurrency()
{
    // Having exactly the price is enough: at a cost of 50, 49 gems open the shop and 50 buy.
    if (App::Instance()->GetMyUser().gemCount < App::Instance()->GetParams().matchup_swipe_more_gem_cost) {
        Log("swipe_out_buy_not_enough_gem");
        ShopPopup::OpenForGems();
        return;
    }
    Log("swipe_out_buy_with_gem");
    // Set before sending, so that a lost answer can be recognised from then on.
    mIsBuying = true;
    IndicatorLayout::Create()->Show();
    SwipeMoreRequest request;
    request.value = SwipeMoreRequestType::GEM;
    SendWebSocketData(request);
}

// Also called when the answer may be lost: the page then reads the deck, which tells whether there are more cards.
void SwipeOutPopup::OnMoreSwipes()
{
    IndicatorLayout::HideIndicator();
    // The pointer is cleared below, so a second call doesn't run the callback again.
    if (mSwipePageController)
        onMoreSwipesAcquired();
    mSwipePageController = nullptr;         // otherwise closing the popup would also close the page
    Hide();
}

void SwipeOutPopup::OnMoreRefused(const QString& error)
{
    mIsBuying = false;
    IndicatorLayout::HideIndicator();
    // The page is still set here, so it closes along with the popup.
    if (error == "type_not_found")
        return Hide();
    // After other errors the popup stays open, and the player can try again or choose another way.
    if (error != "ad_already_limit_reached")
        return;
    // Only the video is used up; the purchase stays on offer if the player cancels the alert. The
    // alert may outlive this popup, hence the QPointer in its button.
    watchContainer.SetActive(false);
    AlertPopup::Create()
        ->SetMessage(GetString(Strings::SWIPE_OUT_POPUP_NO_MORE_SWIPE_ITEMS))
        ->SetPositiveButton(GetString(Strings::OK_BUTTON_TEXT), [popup = QPointer(this)] { if (popup) popup->Hide(); }, true)
        ->SetCancelable(true)
        ->Show();
}

void SwipeOutPopup::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data)
{
    Popup::OnWebSocketDataReceive(dataType, data);
    // A login during a purchase means the connection was made anew, and the reply may never come.
    const bool isAnswerLost = dataType == LOGIN_INFO_RESPONSE && mIsBuying;
    if (dataType == SWIPE_MORE_RESPONSE || isAnswerLost)
        OnMoreSwipes();
    else if (const auto reply = As<SwipeMoreCanWatchAdResponse>(data))
        watchContainer.SetActive(reply->canWatch);
}

void SwipeOutPopup::OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error)
{
    Popup::OnWebSocketErrorDataReceived(data, dataType, error);
    // The server's gem count can be lower than the one checked before sending. OnMoreRefused still
    // runs afterwards, to end the purchase and hide the indicator.
    if (dataType == SWIPE_MORE_RESPONSE && error == "not_enough_gems")
        ShopPopup::OpenForGems();
    if (dataType == SWIPE_MORE_RESPONSE)
        return OnMoreRefused(error);
    if (dataType != SWIPE_MORE_CAN_WATCH_AD_RESPONSE)
        return;
    // Without a positive reply no video is offered. If there are no more items at all, the
    // purchase goes too, and the random opponent remains.
    watchContainer.SetActive(false);
    if (error == "no_more_swipe_items")
        buyContainer.SetActive(false);
}

// ---- The end

// In the versus scene a new duel opens beneath the page, and the popup closes.
void SwipeOutPopup::OnEventReceive(int e, const QVariantList& datas)
{
    Popup::OnEventReceive(e, datas);
    if (e == AppEvents::ANSWER_MISSING_EVENT && mIsBuying)
        OnMoreSwipes();
    AppEvents::VERSUS_MATCH_DATA_CHANGED_EVENT.On(e, datas, [this] {
        // A change within the same match leaves the popup open.
        if (ScenesManager::Instance()->GetActiveScene() == Scenes::VERSUS && App::Instance()->GetVersusMatchData()->id != mMatchId)
            Hide();
    });
}

void SwipeOutPopup::OnHide()
{
    Popup::OnHide();
    // Runs however the popup was closed, so no search for an opponent goes on without it.
    btnRandom.Cancel();
    if (mSwipePageController)
        mSwipePageController->Hide();
}

QML_CLASS(SwipeOutPopup)
#include "moc_SwipeOutPopup.cpp"
