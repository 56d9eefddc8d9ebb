#include "app/AnalyticsManager.h"
#include "app/App.h"
#include "core/PreferenceHelper.h"
#include "core/Strings.h"
#include "engine/Tween.h"
#include "shop/ShopPopup.h"
#include "ui/AvatarView.h"
#include "versus/MatchUp.h"
#include "versus/matchup/VersusOpponentSearchPanel.h"
#include "versus/swipe/SuperInviteSuggestionPopup.h"
#include "versus/swipe/SuperInviteTutorialPopup.h"
#include "versus/swipe/SwipeDeck.h"
#include "versus/swipe/SwipePageController.h"

// What the player decides about the cards, and what comes of it.

namespace {
constexpr double ANSWER_TIME_LIMIT = 10;
// Seconds after a card has gone until the next card can be dragged, and until the buttons work.
constexpr double DRAGS_AFTER = 0.15, BUTTONS_AFTER = 0.6;
constexpr double BURST_TIME = 1.5, CARD_BACK_AFTER = 0.4, MATCH_SHOWN = 2;
constexpr int LIKES_BEFORE_SUGGESTION = 3;      // counted since the page was opened

void Log(const char* event)
{
    AnalyticsManager::Instance()->LogEvent(event);
}

bool CanPay(int gems)
{
    return App::Instance()->GetMyUser().gemCount >= gems;
}
}

void SwipePageController::SetBusy(bool isBusy)
{
    Tween::Cancel(mGoingOn);
    mIsBusy = isBusy;
    mDeck->SetCanCompleteDrag(!isBusy);
    for (const Button& button : {btnLike, btnDislike, btnSuperLike})
        button.SetBlockRaycast(!isBusy);        // without the look of a disabled button, for so short a time
}

void SwipePageController::GoOnSoon()
{
    SetBusy(true);
    mGoingOn = Tween::Delay(this, DRAGS_AFTER, [this] {
        mIsBusy = false;
        mDeck->SetCanCompleteDrag(true);
        mGoingOn = Tween::Delay(this, BUTTONS_AFTER - DRAGS_AFTER, [this] { SetBusy(false); });
    });
}

// ---- Decisions

void SwipePageController::OnCardSwipedRight(SwipeCardLayout*)
{
    if (mTutorialCardIndex > 0) {
        PlaySound(Audio::SWISH_HIGH);
        return TutorialCardNext();
    }
    if (ShowSuperLikeSuggestionPopup())
        return;
    Log("swipe_card_swiped_right");
    LikeActionRequest(SwipeActionType::LIKE, true);
}

void SwipePageController::OnCardSwipedLeft(SwipeCardLayout*)
{
    if (mTutorialCardIndex > 0) {
        PlaySound(Audio::SWISH_LOW);
        return TutorialCardNext();
    }
    Log("swipe_card_swiped_left");
    LikeActionRequest(SwipeActionType::LIKE, false);
}

void SwipePageController::RefreshUndo(bool canUndo)
{
    const bool isFree = !App::Instance()->GetMyUser().freeUsageData.undo_used;
    goFreeUndo.SetActive(isFree);
    goCostUndo.SetActive(!isFree);
    btnUndo.SetInteractable(canUndo);
}

void SwipePageController::OnUndoClicked()
{
    if (mIsBusy)
        return;
    if (App::Instance()->GetMyUser().freeUsageData.undo_used && !CanPay(App::Instance()->GetParams().matchup_swipe_undo_gem_cost)) {
        Log("swipe_undo_not_enough_gems");
        ShopPopup::OpenForGems();
        return;
    }
    Log("swipe_undo_button_clicked");
    LikeActionRequest(SwipeActionType::UNDO, true);
}

void SwipePageController::OnSuperLikeClicked()
{
    if (mIsBusy)
        return;
    if (PreferenceHelper::GetBool(PreferenceKey::SWIPE_SUPER_LIKE_TUTORIAL_SHOWN, false))
        return SuperLike();
    PreferenceHelper::SetBool(PreferenceKey::SWIPE_SUPER_LIKE_TUTORIAL_SHOWN, true);
    SuperInviteTutorialPopup::Create()->SetData(mDeck->GetCurrentCard()->GetSwipeCardData().user.nickname, [self = QPointer(this)] { if (self) self->SuperLike(); });
}

void SwipePageController::SuperLike()
{
    if (mIsBusy)
        return;
    if (!CanPay(App::Instance()->GetParams().matchup_swipe_superlike_gem_cost)) {
        Log("swipe_superlike_not_enough_gems");
        ShopPopup::OpenForGems();
        return;
    }
    SetBusy(true);                              // a swipe now would give the super like to the next card
    goSuperLike.SetActive(true);
    goSuperLike.SetScale(0);
    Tween::Scale(goSuperLike, 1, 0.4).Ease(QEasingCurve::OutBack);
    Tween::Delay(this, BURST_TIME, [this] {
        goSuperLike.SetActive(false);
        Log("swipe_superlike_button_clicked");
        LikeActionRequest(SwipeActionType::SUPERLIKE, true);
    });
}

// After some likes, the next like opens the suggestion instead. Returns whether it did.
bool SwipePageController::ShowSuperLikeSuggestionPopup()
{
    using enum PreferenceKey;
    if (mLikeCount < LIKES_BEFORE_SUGGESTION || PreferenceHelper::GetInt(SWIPE_LIKE_COUNT_FOR_SUPER_LIKE_SUGGESTION_POPUP, 1) < App::Instance()->GetParams().super_invite_suggestion_interval)
        return false;
    PreferenceHelper::SetInt(SWIPE_LIKE_COUNT_FOR_SUPER_LIKE_SUGGESTION_POPUP, 0);
    SetBusy(true);
    mDeck->BringBack();
    Tween::Delay(this, BUTTONS_AFTER, [this] {
        SetBusy(false);
        SuperInviteSuggestionPopup::Create()->SetData([self = QPointer(this)] { if (self) self->SuperLike(); });
    });
    return true;
}

void SwipePageController::LikeActionRequest(SwipeActionType actionType, bool isLiked)
{
    const SwipeCardItem& card = mDeck->GetCurrentCard()->GetSwipeCardData();
    SwipeActionRequest request;
    request.order = card.list_order;
    request.reason = actionType;
    request.val = isLiked;
    request.to_id = actionType == SwipeActionType::UNDO ? mDeck->GetPreviousCardData().user.uid : card.user.uid;
    mLastSwipeActionRequest = request;
    SetBusy(true);
    if (!App::Instance()->IsLoggedIn())
        return OnActionLost();
    App::Instance()->lastSwipeActionType = actionType;
    SendWebSocketData(request);
    mAnswerTimer = Tween::Delay(this, ANSWER_TIME_LIMIT, [this] { OnAnswerLate(); });
    PlaySound(isLiked && actionType != SwipeActionType::UNDO ? Audio::SWISH_HIGH : Audio::SWISH_LOW);
    if (actionType == SwipeActionType::SUPERLIKE)
        PlaySound(Audio::CORRECT_ANSWER);
}

// The card comes back, and can be decided again.
void SwipePageController::OnActionLost()
{
    if (!std::exchange(mLastSwipeActionRequest, {}))
        return;
    Tween::Cancel(mAnswerTimer);
    mDeck->BringBack();
    SetBusy(false);
}

void SwipePageController::OnAnswerLate()
{
    const auto late = mLastSwipeActionRequest;
    OnActionLost();
    App::Instance()->ReadProfileAgain();        // the server may have taken gems or the free undo
    if (!std::exchange(mHasPassedOver, false))  // no answer was ignored meanwhile, so this decision's may still come
        mLateRequest = late;
}

// Whether an answer has to be ignored. Answers come in the order of the decisions; a late answer still counts, unless the player has
// decided about its card again.
bool SwipePageController::IsOvertaken()
{
    const bool isLate = std::exchange(mLateRequest, {}).has_value();
    mHasPassedOver = isLate && mIsBusy;
    return mHasPassedOver;
}

void SwipePageController::CompleteSwipeAction(const SwipeActionResponse& response)
{
    const auto late = mLateRequest;
    if (IsOvertaken())
        return;
    const auto request = late ? late : std::exchange(mLastSwipeActionRequest, {});
    if (!request)
        return;
    Tween::Cancel(mAnswerTimer);
    SetBusy(true);
    if (response.match_up)
        return ItsAMatchAnim(response.existing_match);
    if (request->reason == SwipeActionType::UNDO) {
        mDeck->Undo();
        RefreshUndo(false);
        return GoOnSoon();
    }
    if (late || request->reason == SwipeActionType::SUPERLIKE)          // the card still lies in the middle
        request->val ? mDeck->GetCurrentCard()->OnSwipedRight(true) : mDeck->GetCurrentCard()->OnSwipedLeft(true);
    if (request->reason == SwipeActionType::LIKE && request->val) {
        ++mLikeCount;
        using enum PreferenceKey;
        const int before = PreferenceHelper::GetInt(SWIPE_LIKE_COUNT_FOR_SUPER_LIKE_SUGGESTION_POPUP, App::Instance()->GetParams().super_invite_suggestion_interval - LIKES_BEFORE_SUGGESTION);
        PreferenceHelper::SetInt(SWIPE_LIKE_COUNT_FOR_SUPER_LIKE_SUGGESTION_POPUP, before + 1);
    }
    GoToNextCard();
    RefreshUndo(true);
}

// ---- A match

void SwipePageController::ItsAMatchAnim(int existingMatchId)
{
    PlaySound(Audio::CORRECT_ANSWER);
    Log("swipe_its_a_match");
    txtItsAMatch.SetText(GetString(Strings::SWIPE_PAGE_ITS_A_MATCH));
    avtMatchMine->SetData(App::Instance()->GetMyUser().ToPlayer());
    avtMatchOther->SetData(mDeck->GetCurrentCard()->GetSwipeCardData().user.ToPlayer());
    goItsAMatch.SetActive(true);
    for (const auto& [counter, side] : {std::pair<View, int>{avtMatchMine, -1}, {avtMatchOther, 1}}) {
        counter.SetLocalPositionX(side * 800);
        Tween::MoveX(counter, side * 180, 0.5).Ease(QEasingCurve::OutBack);
    }
    Tween::Delay(this, CARD_BACK_AFTER, [this] { mDeck->BringBack(); });
    Tween::Delay(this, MATCH_SHOWN, [this, existingMatchId] { WaitForMatch(existingMatchId); });
}

void SwipePageController::WaitForMatch(int existingMatchId)
{
    mAwaitedMatch = existingMatchId;
    if (existingMatchId != -1)
        MatchUp::Open(existingMatchId);
    mAnswerTimer = Tween::Delay(this, ANSWER_TIME_LIMIT, [this] {
        LeaveMatch();
        SkipMatchedCard();
    });
    CheckMatch();
}

// Offers to start the new duel as soon as the server has sent it. On the main scene, a duel that existed before opens by itself.
void SwipePageController::CheckMatch()
{
    const bool isInMatch = ScenesManager::Instance()->GetActiveScene() == Scenes::VERSUS;
    const auto match = App::Instance()->GetVersusMatchData();
    if (!mAwaitedMatch || (mAwaitedMatch != -1 && !isInMatch) || !match || !match->opponent || match->opponent->uid != mDeck->GetCurrentCard()->GetSwipeCardData().user.uid)
        return;
    mAwaitedMatch.reset();
    Tween::Cancel(mAnswerTimer);
    goItsAMatch.SetActive(false);
    VersusOpponentSearchPanel* intro = VersusOpponentSearchPanel::Create();
    intro->SetOpponent(*match->opponent);
    const auto onStart = [self = QPointer(this), isInMatch] {
        if (self && isInMatch)
            self->Hide();
    };
    const auto onCancel = [self = QPointer(this)] {
        LeaveMatch();
        if (self)
            self->SkipMatchedCard();
    };
    intro->SetContinueWithStartButton(onStart, onCancel);
}

// The player doesn't start the duel now: it waits in his list. The versus scene keeps its open match.
void SwipePageController::LeaveMatch()
{
    if (ScenesManager::Instance()->GetActiveScene() != Scenes::VERSUS)
        App::Instance()->ClearVersusMatchData();
}

void SwipePageController::SkipMatchedCard()
{
    mAwaitedMatch.reset();
    goItsAMatch.SetActive(false);
    mDeck->SkipCurrent();
    if (mDeck->IsFinished())
        OnListFinished();
    else
        GoOnSoon();
    RefreshUndo(false);
}
