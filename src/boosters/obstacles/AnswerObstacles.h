#pragma once
#include "boosters/obstacles/BombBooster.h"
#include "boosters/obstacles/FlowerBooster.h"
#include "boosters/obstacles/IceBooster.h"
#include "boosters/obstacles/MugBooster.h"
#include "core/Event.h"
#include "engine/Tween.h"
#include "protocol/UsedBoosters.h"
#include "ui/question/AnswerButtonLayout.h"

// All that lies over the answers of one question, and which of them can be pressed meanwhile. The screen throws everything anew
// for each question, after AnswerButtonLayout::ResetUI.
//
//     mObstacles->Clear();
//     mObstacles->CheckUsedBoosters(thrownAtMe);
class AnswerObstacles : public QObject, public IAnswerButtonEvent, public IIceBoosterEvent, public IMugBoosterEvent, public IFlowerBoosterEvent,
    public IBombBoosterEvent
{
public:
    inline static const Event<> CLEANING_EVENT;                         // the player knows how to do it

    explicit AnswerObstacles(const QList<AnswerButtonLayout*>& answerButtons);

    // In any order; what is no obstacle does nothing. They come one in each frame, and the answers open when all are there.
    void CheckUsedBoosters(QList<UsedBoosterData> usedBoosterDatas);
    void ApplyRemoveOptionBooster(int removedOptionIndex, double time); // an answer goes, and the others close up
    void ApplyRemoveObstaclesBooster();
    void ClearBoosters();
    void DisableInteractions();                                         // the player has answered, or the time is over
    void EnableInteractions();                                          // his answer didn't count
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
    QList<UsedBoosterData> mComing;                 // obstacles, and at last a removed option
    QList<Ice> mIceBoosters;
    QList<BombBooster*> mBombBoosters;
    Widget<MugBooster> mMugBooster;
    Widget<FlowerBooster> mFlowerBooster;
    QHash<int, TweenId> mQuietTimers;               // of answers whose ice has just been broken
    int mRemovedOptionIndex = NO_OPTION;
    bool mIsUsedDoubleMirror = false;               // the next one mirrors them the other way too
    bool mIsExploding = false;
    bool mIsOver = true;                            // until the next question: whatever ends now opens no answer
};
