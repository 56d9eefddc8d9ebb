#pragma once
#include "app/TutorialState.h"
#include <QObject>
#include <QRectF>
#include <functional>

class BoosterType;
class QuestionPanel;
struct TutorialData;

// Hints over the question, for a player's first matches: each comes once, and at most one in a question. A hint that found no
// free moment counts as not shown and comes another time.
class QuestionHints : public QObject
{
public:
    explicit QuestionHints(QuestionPanel* screen) : mScreen(screen) {}

    void PrepareForNextQuestion(bool isReconnection);       // call it when the boosters have been set
    void ShowTimerTutorial();                   // call it when the player has answered
    void CloseTutorials();                      // call it when the question is over; also drops hints that still wait

private:
    struct BoosterHint;

    // Both return true if the hint is going to be shown.
    bool ShowObstacleTutorial();
    bool ShowInstantBoosterTutorial(const BoosterType& boosterType);

    void LightQuestion(TutorialData& step, const QRectF& below) const;
    bool IsShown(TutorialState state) const;
    bool IsBusy() const;
    void ShowSoon(TutorialState state, double delay, std::function<void()> show);
    void Show(TutorialState state, const TutorialData& step);

    QuestionPanel* mScreen;
};
