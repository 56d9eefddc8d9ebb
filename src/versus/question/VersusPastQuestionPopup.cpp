#include "versus/question/VersusPastQuestionPopup.h"
#include "engine/QmlClass.h"

VersusPastQuestionPopup* VersusPastQuestionPopup::SetData(const VersusQuestion& versusQuestion, int questionCount, int, int)
{
    mVersusQuestion = versusQuestion;
    mQuestionCount = questionCount;
    return this;
}

QML_CLASS(VersusPastQuestionPopup)
#include "moc_VersusPastQuestionPopup.cpp"
