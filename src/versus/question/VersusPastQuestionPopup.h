#pragma once
#include "core/Popup.h"
#include "protocol/VersusQuestion.h"

// A question of a duel that is over, with what both have chosen. If the player had another one in its place, a button shows that.
class VersusPastQuestionPopup : public Popup<VersusPastQuestionPopup>
{
    Q_OBJECT
    QML_ELEMENT

public:
    VersusPastQuestionPopup* SetData(const VersusQuestion& versusQuestion, int questionCount, int oppAnswer, int myAnswer);     // NO_OPTION for none

private:
    VersusQuestion mVersusQuestion;
    int mQuestionCount = 0;
};
