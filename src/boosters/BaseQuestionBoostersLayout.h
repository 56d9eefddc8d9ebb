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
    void DisableInteractions();                                 // the player has chosen an answer, or the time is over
    void EnableInteractions();                                  // his answer didn't count
    bool IsOver() const { return mIsOver; }                     // no booster helps any more
    QList<BoosterType> GetObstaclesOnMe() const;
    InstantBoosterLayout* GetUsableBooster(const BoosterType& boosterType) const;      // null if it can't be used now

protected:
    void SetAnswers(AnswersLayout* answers);                    // once
    static QList<BoosterData> GetInstantBoosters(ModeType mode);
    void SetBoosters(const QList<BoosterData>& offered, const VersusMatchData* versusMatchData = nullptr);     // none in a match
    void StartQuestion();                                       // with what was used for it so far; its answers are there already
    void ApplyUsedInstantBooster(const BoosterType& boosterType, int removedOption);

    void CheckCanInstantBoostersBeUsed(bool canReopen);
    void OnRefused();
    virtual bool CanBeUsed(const BoosterType& boosterType) const;       // while the question is open
    virtual void ShowAnswers() = 0;                             // those of the others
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
