#pragma once
#include "core/Popup.h"
#include "protocol/VersusQuestion.h"

class AnswersLayout;
class QuestionCard;

// A past question of the open duel, with the answers that both players chose. If an extra life gave the player another question, a
// button shows that question.
class VersusPastQuestionPopup : public Popup<VersusPastQuestionPopup>
{
    Q_OBJECT
    QML_ELEMENT

public:
    // Answers are NO_OPTION when nobody has answered.
    VersusPastQuestionPopup* SetData(const VersusQuestion& versusQuestion, int questionCount, int oppAnswer, int myAnswer);

protected:
    void SetListeners() override;

private:
    void ShowExtraLifeQuestion();

    Label txtHeader{this, "txtHeader"};
    Widget<QuestionCard> mQuestion{this, "mQuestion"};
    Widget<AnswersLayout> mAnswers{this, "mAnswers"};
    Button btnExtraLifeQuestion{this, "btnExtraLifeQuestion"};

    VersusQuestion mVersusQuestion;
    int mQuestionCount = 0;
};
