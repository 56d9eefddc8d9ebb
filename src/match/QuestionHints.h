#pragma once
#include "app/TutorialState.h"
#include <QObject>
#include <QRectF>
#include <functional>

class BoosterType;
class QuestionPanel;
struct TutorialData;

// Hints over the question, for a player's first matches: each comes once, and at most one in a question. One that finds no quiet
// moment was not seen and comes again.
class QuestionHints : public QObject
{
public:
    explicit QuestionHints(QuestionPanel* screen) : mScreen(screen) {}

    void PrepareForNextQuestion(bool isReconnection);       // its boosters are there already
    void ShowTimerTutorial();                   // he has answered
    void CloseTutorials();                      // the question is over; also what still waits

private:
    struct BoosterHint;

    // These tell whether their hint is on its way.
    bool ShowObstacleTutorial();
    bool ShowInstantBoosterTutorial(const BoosterType& boosterType);

    void LightQuestion(TutorialData& step, const QRectF& below) const;
    bool IsShown(TutorialState state) const;
    bool IsBusy() const;
    void ShowSoon(TutorialState state, double delay, std::function<void()> show);
    void Show(TutorialState state, const TutorialData& step);

    QuestionPanel* mScreen;
};
