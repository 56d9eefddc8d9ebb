#pragma once
#include "boosters/obstacles/AnswerObstacles.h"
#include "core/BaseController.h"

class AnswersLayout;
class InstantBoosterLayout;
enum class ModeType;
struct BoosterData;
struct VersusMatchData;

// The boosters over a question, in a match as in a duel: what rivals have thrown over the answers, and the row of those that the
// player may use meanwhile.
class BaseQuestionBoostersLayout : public BaseController
{
    Q_OBJECT
    QML_ANONYMOUS

public:
    void DisableInteractions();                                 // call it when the player has chosen an answer, or the time is over
    void EnableInteractions();                                  // call it when the server didn't take the answer
    bool IsOver() const { return mIsOver; }                     // the question is answered or over: no booster helps any more
    QList<BoosterType> GetObstaclesOnMe() const;
    InstantBoosterLayout* GetUsableBooster(const BoosterType& boosterType) const;      // null if it can't be used now

protected:
    void SetAnswers(AnswersLayout* answers);                    // call it once
    static QList<BoosterData> GetInstantBoosters(ModeType mode);
    void SetBoosters(const QList<BoosterData>& offered, const VersusMatchData* versusMatchData = nullptr);     // versusMatchData: the duel; null in a real-time match
    void StartQuestion();                                       // applies what was used on this question so far; the answers must have their texts by now
    void ApplyUsedInstantBooster(const BoosterType& boosterType, int removedOption);

    void CheckCanInstantBoostersBeUsed(bool canReopen);
    void OnRefused();
    virtual bool CanBeUsed(const BoosterType& boosterType) const;       // while the question is open
    virtual void ShowAnswers() = 0;                             // shows what the others have answered
    bool IsUsed(const BoosterType& boosterType) const;
    QList<UsedBoosterData> GetUsedOnMe() const;

    ViewList<Widget<InstantBoosterLayout>> mBoosterLayouts{this, "mBoosterLayout"};
    AnswersLayout* mAnswers = nullptr;
    std::unique_ptr<AnswerObstacles> mObstacles;
    QList<UsedBoosterData> mUsedBoosterDatas;                   // what acts on this question
    bool mIsOver = true;

private:
    void SendInstantBoosterAnimation(const BoosterType& boosterType);
};
