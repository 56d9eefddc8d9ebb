#pragma once
#include "core/BaseController.h"
#include "economy/MainHeaderLayout.h"
#include "engine/Tween.h"
#include "protocol/SwipeMessages.h"
#include "versus/swipe/SwipeCardLayout.h"

class SwipeDeck;
class SwipeOutPopup;

// A deck of possible rivals: card by card the player says whom he would like to duel. Two players who like each other get a duel.
class SwipePageController : public BaseController, public SwipeCardLayoutHandler
{
    Q_OBJECT
    QML_ELEMENT

public:
    inline static QPointer<SwipePageController> sInstance;          // the open page; null: none

    static SwipePageController* Create(const View& parent = GetSafeArea());
    static void Open(const QString& uidToAdd = {});                 // uidToAdd: this player's card comes first

    void SetData(const QString& uidToAdd = {});
    void Hide(bool willItBeDestroyed = true) override;

    void OnCardSwipedRight(SwipeCardLayout* card) override;
    void OnCardSwipedLeft(SwipeCardLayout* card) override;
    void OnCardApproachingSide(SwipeCardLayout* card, double sidePercentage) override;
    void OnEventReceive(int e, const QVariantList& datas) override;

protected:
    void OnAwake() override;
    void SetListeners() override;
    void OnStart() override;
    void OnWebSocketDisconnect() override;
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;
    void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error) override;

private:
    // ---- The deck
    void AskForList();
    void CheckTutorialPopup();
    void ProcessNewDeckData(const GetSwipeListResponse& response);
    QList<SwipeCardItem> CheckTutorialCards(int currentCardIndex);
    void ShowTutorialCard(int index);
    void TutorialCardNext();
    void GoToNextCard();
    void OnListFinished();
    void OnMoreSwipesAcquired();

    // ---- Decisions (SwipePageActions.cpp)
    void SetBusy(bool isBusy);
    void GoOnSoon();
    void RefreshUndo(bool canUndo);
    void OnUndoClicked();
    void OnSuperLikeClicked();
    void SuperLike();
    bool ShowSuperLikeSuggestionPopup();
    void LikeActionRequest(SwipeActionType actionType, bool isLiked);
    void CompleteSwipeAction(const SwipeActionResponse& response);
    void OnActionLost();
    void OnAnswerLate();
    bool IsOvertaken();

    // ---- A match (SwipePageActions.cpp)
    void ItsAMatchAnim(int existingMatchId);
    void WaitForMatch(int existingMatchId);
    void CheckMatch();
    void SkipMatchedCard();
    static void LeaveMatch();

    Widget<MainHeaderLayout> mMainHeaderLayout{this, "mMainHeaderLayout"};
    Widget<SwipeDeck> mDeck{this, "mDeck"};
    View goLoadingAnim{this, "goLoadingAnim"};
    Button btnClose{this, "btnClose"};
    Button btnRandom{this, "btnRandom"};
    View btnsHolder{this, "btnsHolder"};
    Button btnUndo{this, "btnUndo"};
    Button btnDislike{this, "btnDislike"};
    Button btnLike{this, "btnLike"};
    Button btnSuperLike{this, "btnSuperLike"};
    View goFreeUndo{this, "goFreeUndo"};
    View goCostUndo{this, "goCostUndo"};
    Label txtUndoCost{this, "txtUndoCost"};
    Label txtSuperLikeCost{this, "txtSuperLikeCost"};
    View cgRightApproach{this, "cgRightApproach"};
    View cgLeftApproach{this, "cgLeftApproach"};
    View goTutorialBG{this, "goTutorialBG"};
    View shownBtnsHolder{this, "shownBtnsHolder"};          // in the place of btnsHolder, but above the dimmed page
    View goSuperLike{this, "goSuperLike"};
    View goItsAMatch{this, "goItsAMatch"};
    Label txtItsAMatch{this, "txtItsAMatch"};
    Widget<AvatarView> avtMatchMine{this, "avtMatchMine"};
    Widget<AvatarView> avtMatchOther{this, "avtMatchOther"};

    QString mUidToAdd;
    bool mIsClosing = false;
    bool mIsListAwaited = false;
    bool mIsFirstTime = true;                   // no list has come yet
    int mSwipeMoreAdUsed = 0;
    int mTutorialCardIndex = 0;                 // 1 and 2: the cards that teach how to swipe; 0: none of them
    QPointer<SwipeOutPopup> mSwipeOutPopup;

    std::optional<SwipeActionRequest> mLastSwipeActionRequest;      // the decision that waits for its answer
    std::optional<SwipeActionRequest> mLateRequest;                 // a decision whose card is back, but whose answer may still come
    bool mHasPassedOver = false;                // an answer was ignored as that of an earlier decision
    bool mIsBusy = false;                       // cards and buttons don't react
    TweenId mGoingOn = 0;
    TweenId mAnswerTimer = 0;
    int mLikeCount = 0;                         // since the page was opened
    std::optional<int> mAwaitedMatch;           // id of the duel that is about to open; −1: a new one
};
