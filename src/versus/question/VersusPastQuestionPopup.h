#pragma once
#include "core/Popup.h"
#include "protocol/VersusQuestion.h"

class AnswersLayout;
class QuestionCard;

// A question of the open duel that is over, with what both have chosen. If the player had another one in its place, a button shows that.
class VersusPastQuestionPopup : public Popup<VersusPastQuestionPopup>
{
    Q_OBJECT
    QML_ELEMENT

public:
    VersusPastQuestionPopup* SetData(const VersusQuestion& versusQuestion, int questionCount, int oppAnswer, int myAnswer);     // NO_OPTION for none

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
