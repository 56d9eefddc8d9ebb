#include "versus/question/VersusPastQuestionPopup.h"
#include "app/AnalyticsManager.h"
#include "app/AppVersus.h"
#include "core/Strings.h"
#include "engine/QmlClass.h"
#include "ui/question/AnswersLayout.h"
#include "ui/question/QuestionCard.h"

void VersusPastQuestionPopup::SetListeners()
{
    Popup::SetListeners();
    WhenClicked(btnExtraLifeQuestion, [this] { ShowExtraLifeQuestion(); });
}

VersusPastQuestionPopup* VersusPastQuestionPopup::SetData(const VersusQuestion& versusQuestion, int questionCount, int oppAnswer, int myAnswer)
{
    mVersusQuestion = versusQuestion;
    mQuestionCount = questionCount;
    const VersusPlayer* me = mVersusQuestion.GetMyPlayer();
    btnExtraLifeQuestion.SetActive(me && me->extra_life);
    txtHeader.SetText(GetString(Strings::VERSUS_QUESTION_COUNT, QString::number(questionCount)));
    mQuestion->SetData(versusQuestion, false);
    mAnswers->SetData(versusQuestion.options);
    for (AnswerButtonLayout* button : mAnswers->GetAnswerButtons())
        button->SetNotInteractableForPreview();
    if (AnswerButtonLayout* mine = mAnswers->GetAnswerButton(myAnswer))
        mine->SetAnswerWrong();
    if (AnswerButtonLayout* right = mAnswers->GetAnswerButton(versusQuestion.answer))
        right->SetAnswerCorrect();
    if (const auto match = AppVersus::Instance()->GetVersusMatchData())
        mAnswers->ShowOpponent(oppAnswer, match->opponent);
    return this;
}

void VersusPastQuestionPopup::ShowExtraLifeQuestion()
{
    AnalyticsManager::Instance()->LogEvent("versus_panel_question_detail_click");
    VersusQuestion& question = *mVersusQuestion.GetMyPlayer()->extra_life;
    const VersusPlayer* me = question.GetMyPlayer();
    Create()->SetCancelable(true)->SetData(question, mQuestionCount, NO_OPTION, me ? me->answer : NO_OPTION)->Show();
}

QML_CLASS(VersusPastQuestionPopup)
#include "moc_VersusPastQuestionPopup.cpp"
