#pragma once
#include "protocol/Question.h"
#include "ui/question/AnswerButtonLayout.h"

struct Player;

// The answers of the running question: open until one is chosen or the time is over.
class AnswersLayout : public BaseLayout, public IAnswerButtonEvent
{
    Q_OBJECT
    QML_ELEMENT

public:
    void OnAnswerChosen(std::function<void(int option)> action) { mOnAnswerChosen = std::move(action); }
    void SetData(const QStringList& options);
    void Close();                                                   // the time is over
    void Mark(int option);                                          // the player's answer, as the server has it
    int GetMarkedOption() const { return mMarkedAnswer ? mMarkedAnswer->GetAnswerId() : NO_OPTION; }
    void Unmark();                                                  // the server didn't take it
    void AddPlayer(int option, const Player& player, const QColor& circleColor);       // hidden until …
    void ShowPlayers();
    void ShowOpponent(int option, const std::optional<Player>& opponent);       // of a duel, if he has chosen any
    View Reveal(bool isCorrect, int correctOption);                 // gives the player's own answer, or the one he would have needed

    AnswerButtonLayout* GetAnswerButton(int option) const;          // null for none
    QList<AnswerButtonLayout*> GetAnswerButtons() const;

protected:
    void OnAwake() override;

private:
    void OnAnswerButtonClick(AnswerButtonLayout* answerButtonLayout) override;

    ViewList<Widget<AnswerButtonLayout>> mAnswerButtons{this, "mAnswerButton"};
    std::function<void(int)> mOnAnswerChosen;
    AnswerButtonLayout* mMarkedAnswer = nullptr;
};
