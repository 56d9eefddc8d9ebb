#include "versus/swipe/SwipePageController.h"
#include "app/AnalyticsManager.h"
#include "app/AppConfig.h"
#include "app/AppEvents.h"
#include "app/AppPlayer.h"
#include "app/SampleData.h"
#include "core/PreferenceHelper.h"
#include "core/ScreenServices.h"
#include "core/Strings.h"
#include "engagement/TutorialPopup.h"
#include "engine/QmlClass.h"
#include "protocol/WebSocketDataType.h"
#include "ui/AlertPopup.h"
#include "ui/IndicatorLayout.h"
#include "versus/MatchUp.h"
#include "versus/swipe/SwipeDeck.h"
#include "versus/swipe/SwipeOutPopup.h"

namespace {
constexpr double CLOSE_AFTER = 1, SLIDES_IN = 0.5;
constexpr int ADDED = -1;                       // list_order of a card that was added on request, which comes next
}

SwipePageController* SwipePageController::Create(const View& parent)
{
    return FromTemplate<SwipePageController>("Prefabs/Panels/SwipePage", parent);
}

void SwipePageController::Open(const QString& uidToAdd)
{
    if (sInstance)
        return;                                 // the second of two quick taps
    SwipePageController* page = Create()->SetCancelable<SwipePageController>(true, true);
    page->SetData(uidToAdd);
    page->Show();
}

void SwipePageController::OnAwake()
{
    BaseController::OnAwake();
    sInstance = this;
}

void SwipePageController::SetData(const QString& uidToAdd)
{
    mUidToAdd = uidToAdd;
    AskForList();
}

void SwipePageController::Hide(bool willItBeDestroyed)
{
    if (std::exchange(mIsClosing, true))
        return;
    if (sInstance == this)
        sInstance = nullptr;
    Tween::CancelAll(this);                     // the steps that were still planned
    SetBusy(true);
    if (goItsAMatch.IsActive())
        LeaveMatch();
    BaseController::Hide(willItBeDestroyed);
}

void SwipePageController::SetListeners()
{
    BaseController::SetListeners();
    const auto log = [](const char* event) { AnalyticsManager::Instance()->LogEvent(event); };
    WhenClicked(btnClose, [this, log] {
        log("swipe_close_button_clicked");
        Hide();
    });
    btnLike.OnClick([this, log] {
        log("swipe_like_button_clicked");
        mDeck->GetCurrentCard()->OnSwipedRight(false);
    });
    btnDislike.OnClick([this, log] {
        log("swipe_dislike_button_clicked");
        mDeck->GetCurrentCard()->OnSwipedLeft();
    });
    WhenClicked(btnUndo, [this] { OnUndoClicked(); });
    WhenClicked(btnSuperLike, [this] { OnSuperLikeClicked(); });
    WhenClicked(btnRandom, [this] {
        if (!mIsBusy)
            MatchUp::FindOpponent();
    });
}

void SwipePageController::OnStart()
{
    BaseController::OnStart();
    const Params& params = AppConfig::Instance()->GetParams();
    mMainHeaderLayout->ShowMine();
    txtUndoCost.SetText(QString::number(params.matchup_swipe_undo_gem_cost));
    txtSuperLikeCost.SetText(QString::number(params.matchup_swipe_superlike_gem_cost));
    btnClose.SetActive(false);
    Tween::Delay(this, CLOSE_AFTER, [this] { btnClose.SetActive(true); });
    Tween::Delay(this, SLIDES_IN, [this] { CheckTutorialPopup(); });
}

// ---- The deck

void SwipePageController::AskForList()
{
    mIsListAwaited = true;
    Tween::Scale(goLoadingAnim, 2, 0.3).Ease(QEasingCurve::OutBack);
    if (mUidToAdd.isEmpty())
        return SendWebSocketData(GetSwipeListRequest());
    SwipeAddToListRequest request;
    request.id = mUidToAdd;
    SendWebSocketData(request);
}

void SwipePageController::ProcessNewDeckData(const GetSwipeListResponse& response)
{
    if (mTutorialCardIndex > 0)
        return;                                 // the player is still at the teaching cards, and keeps the deck that came with them
    mIsListAwaited = false;
    mUidToAdd.clear();
    mSwipeMoreAdUsed = response.swipe_more_ad_used;
    Tween::Scale(goLoadingAnim, 0, 0.5).Ease(QEasingCurve::InExpo);

    QList<SwipeCardItem> items = response.items;
    const int current = qMax(0, response.current_order - 1);
    std::stable_sort(items.begin(), items.end(), [](const SwipeCardItem& a, const SwipeCardItem& b) { return a.list_order < b.list_order; });
    if (current < items.size() && items.first().list_order == ADDED)
        items.move(0, current);
    if (!items.isEmpty())
        items = CheckTutorialCards(current) + items;
    mDeck->SetDeck(items, current, this);
    RefreshUndo(!std::exchange(mIsFirstTime, false) && current > 0);
    if (mDeck->IsFinished())
        return OnListFinished();
    btnsHolder.SetActive(true);
    SetBusy(false);
}

void SwipePageController::GoToNextCard()
{
    mDeck->GoToNextCard();
    if (mDeck->IsFinished())
        OnListFinished();
    else
        GoOnSoon();
}

void SwipePageController::OnListFinished()
{
    btnsHolder.SetActive(false);
    mSwipeOutPopup = SwipeOutPopup::Create()->SetCancelable(true);
    mSwipeOutPopup->SetData(mSwipeMoreAdUsed, [this] { OnMoreSwipesAcquired(); }, this);
}

void SwipePageController::OnMoreSwipesAcquired()
{
    AnalyticsManager::Instance()->LogEvent("swipe_more_new_swipes_acquired");
    AskForList();
}

// ---- The first visit

// With an empty deck the explanation waits for the next visit.
void SwipePageController::CheckTutorialPopup()
{
    if (!mSwipeOutPopup && !TutorialPopup::IsShown(TutorialPopupType::SwipeLike))
        CreatePopup<TutorialPopup>(true)->SetData({TutorialPopupType::SwipeLike, TutorialPopupType::SwipeSuperlike});
}

QList<SwipeCardItem> SwipePageController::CheckTutorialCards(int currentCardIndex)
{
    if (currentCardIndex > 0 || PreferenceHelper::GetBool(PreferenceKey::SWIPE_TUTORIAL_CARDS_SHOWN, false))
        return {};
    PreferenceHelper::SetBool(PreferenceKey::SWIPE_TUTORIAL_CARDS_SHOWN, true);
    QList<SwipeCardItem> cards;
    for (const SwipeUser& user : SampleData::GetDummySwipeUsers()) {
        SwipeCardItem card;
        card.is_online = true;
        card.user = user;
        card.TutorialCardIndex = int(cards.size()) + 1;
        cards.append(card);
    }
    ShowTutorialCard(1);
    return cards;
}

// Lifts the button that does the same as the card's swipe above the dimmed page.
void SwipePageController::ShowTutorialCard(int index)
{
    mTutorialCardIndex = index;
    goTutorialBG.SetActive(index > 0);
    btnLike.SetParent(index == 1 ? shownBtnsHolder : btnsHolder, false);
    btnDislike.SetParent(index == 2 ? shownBtnsHolder : btnsHolder, false);
}

void SwipePageController::TutorialCardNext()
{
    ShowTutorialCard(mTutorialCardIndex == 1 ? 2 : 0);
    GoToNextCard();
}

// ---- What it hears

void SwipePageController::OnCardApproachingSide(SwipeCardLayout*, double sidePercentage)
{
    cgRightApproach.SetAlpha(qBound(0.0, sidePercentage, 1.0));
    cgLeftApproach.SetAlpha(qBound(0.0, -sidePercentage, 1.0));
}

void SwipePageController::OnEventReceive(int e, const QVariantList& datas)
{
    BaseController::OnEventReceive(e, datas);
    if (!mIsClosing)
        AppEvents::VERSUS_MATCH_DATA_CHANGED_EVENT.On(e, datas, [this] { CheckMatch(); });
}

void SwipePageController::OnWebSocketDisconnect()
{
    BaseController::OnWebSocketDisconnect();
    if (mIsClosing)
        return;
    OnActionLost();
    mLateRequest.reset();
}

void SwipePageController::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data)
{
    BaseController::OnWebSocketDataReceive(dataType, data);
    if (mIsClosing)
        return;
    if (const auto list = As<GetSwipeListResponse>(data))
        ProcessNewDeckData(*list);
    else if (const auto reply = As<SwipeActionResponse>(data))
        CompleteSwipeAction(*reply);
    else if (dataType == WebSocketDataType::LOGIN_INFO_RESPONSE && mIsListAwaited)
        AskForList();
}

void SwipePageController::OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error)
{
    BaseController::OnWebSocketErrorDataReceived(data, dataType, error);
    if (mIsClosing)
        return;
    if (dataType == WebSocketDataType::SWIPE_ACTION_RESPONSE) {
        if (IsOvertaken())
            return;
        OnActionLost();
        if (error == "not_enough_gems")
            AlertPopup::Create()
                ->SetMessage(GetString(Strings::INSUFFICIENT_GEM), CurrencyType::GEM)
                ->SetPositiveButton(GetString(Strings::BUY_GEM), [] { ScreenServices::OpenShop(CurrencyType::GEM); }, true)
                ->SetNegativeButton(GetString(Strings::CANCEL_BUTTON_TEXT))
                ->SetCancelable(true)
                ->Show();
    } else if (dataType == WebSocketDataType::SWIPE_MORE_RESPONSE && error == "no_more_swipe_items") {
        IndicatorLayout::HideIndicator();
        AlertPopup::Create()
            ->SetMessage(GetString(Strings::SWIPE_OUT_POPUP_NO_MORE_SWIPE_ITEMS))
            // Hiding mSwipeOutPopup also closes the page.
            ->SetPositiveButton(GetString(Strings::OK_BUTTON_TEXT), [popup = mSwipeOutPopup] { if (popup) popup->Hide(); }, true)
            ->SetCancelable(true)
            ->Show();
    }
}

QML_CLASS(SwipePageController)
#include "moc_SwipePageController.cpp"
