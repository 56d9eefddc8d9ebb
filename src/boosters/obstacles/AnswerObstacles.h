#pragma once
#include "boosters/obstacles/BombBooster.h"
#include "boosters/obstacles/FlowerBooster.h"
#include "boosters/obstacles/IceBooster.h"
#include "boosters/obstacles/MugBooster.h"
#include "core/Event.h"
#include "engine/Tween.h"
#include "protocol/UsedBoosters.h"
#include "ui/question/AnswerButtonLayout.h"

// All that lies over the answers of one question, and which answers can be pressed meanwhile. The screen throws everything anew
// for each question, after AnswerButtonLayout::ResetUI.
//
//     mObstacles->ClearBoosters();
//     mObstacles->CheckUsedBoosters(thrownAtMe);
class AnswerObstacles : public QObject, public IAnswerButtonEvent, public IIceBoosterEvent, public IMugBoosterEvent, public IFlowerBoosterEvent,
    public IBombBoosterEvent
{
public:
    inline static const Event<> CLEANING_EVENT;                         // the player clears obstacles by hand: no hint is needed

    explicit AnswerObstacles(const QList<AnswerButtonLayout*>& answerButtons);

    // Picks the obstacles and a removed option from the list. One is thrown in each frame, and the answers open when all are there.
    void CheckUsedBoosters(QList<UsedBoosterData> usedBoosterDatas);
    void ApplyRemoveOptionBooster(int removedOptionIndex, double time); // an answer goes, and the others close up
    void ApplyRemoveObstaclesBooster();
    void ClearBoosters();
    void DisableInteractions();                                         // call it when the player has answered, or the time is over
    void EnableInteractions();                                          // call it when the server didn't take the answer
    void SetBombsInteractable(bool isInteractable);

private:
    struct Ice
    {
        IceBooster* block;
        int option;
    };

    void ThrowNext();
    void ThrowRest();
    void Throw(const BoosterType& boosterType);
    void ThrowIce();
    void ThrowMug();
    void ThrowFlower();
    void ThrowBomb();
    void ApplyShakes();
    void DestroyBombs();

    // ---- Which answers can be pressed
    bool IsFrozen(int option) const;
    void SetAnswerButtonsInteractable();
    void WaitForQuiet(int option);

    void OnAnswerButtonClick(AnswerButtonLayout*) override {}
    void OnAnswerButtonClickButNotInteractable(AnswerButtonLayout* answerButtonLayout) override;
    void OnIceCleaned(IceBooster* iceBooster) override;
    void OnMugFirstCleaned(MugBooster*) override { CLEANING_EVENT.Send(); }
    void OnFlowerFirstCleaned(FlowerBooster*) override {}
    void OnBombClick(BombBooster* bombBooster) override;
    void OnExplosionAnimationOver() override;

    QList<AnswerButtonLayout*> mAnswerButtons;
    View mAnswerButtonsContainer;
    QList<UsedBoosterData> mComing;                 // still to be thrown: obstacles, and last a removed option
    QList<Ice> mIceBoosters;
    QList<BombBooster*> mBombBoosters;
    Widget<MugBooster> mMugBooster;
    Widget<FlowerBooster> mFlowerBooster;
    QHash<int, TweenId> mQuietTimers;               // by answer: runs for a moment after its ice was broken
    int mRemovedOptionIndex = NO_OPTION;
    bool mIsUsedDoubleMirror = false;               // a mirror was thrown: the next one also turns the texts upside down
    bool mIsExploding = false;
    bool mIsOver = true;                            // no answer can be pressed until the next question
};
