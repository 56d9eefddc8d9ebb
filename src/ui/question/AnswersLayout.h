#pragma once
#include "protocol/Question.h"
#include "ui/question/AnswerButtonLayout.h"

struct Player;

// The answers of the running question: open until one is chosen or the time is over. For its first 0.3 s they take no touch: nobody
// has read the question by then, but a finger may still be tapping what lay at their place before.
class AnswersLayout : public BaseLayout, public IAnswerButtonEvent
{
    Q_OBJECT
    QML_ELEMENT

public:
    void OnAnswerChosen(std::function<void(int option)> action) { mOnAnswerChosen = std::move(action); }
    void SetData(const QStringList& options);
    void Close();                                                   // call it when the time is over
    void Mark(int option);                                          // marks the player's answer and locks all answers
    int GetMarkedOption() const { return mMarkedAnswer ? mMarkedAnswer->GetAnswerId() : NO_OPTION; }
    void Unmark();                                                  // call it when the server has refused the answer
    void AddPlayer(int option, const Player& player, const QColor& circleColor);       // the player's avatar on an answer; hidden until ShowPlayers
    void ShowPlayers();
    void ShowOpponent(int option, const std::optional<Player>& opponent);       // the rival's avatar in a duel, if the rival has chosen an answer
    View Reveal(bool isCorrect, int correctOption);                 // colours the right answer and a wrong one; returns the player's own

    AnswerButtonLayout* GetAnswerButton(int option) const;          // null if there is no such option
    QList<AnswerButtonLayout*> GetAnswerButtons() const;

protected:
    void OnAwake() override;
    void OnUpdate() override;

private:
    void OnAnswerButtonClick(AnswerButtonLayout* answerButtonLayout) override;

    ViewList<Widget<AnswerButtonLayout>> mAnswerButtons{this, "mAnswerButton"};
    std::function<void(int)> mOnAnswerChosen;
    double mUnreadTime = 0;         // seconds until the answers take touches
    int mUnreadFrames = 0;          // drawn since the question came
    AnswerButtonLayout* mMarkedAnswer = nullptr;
};
