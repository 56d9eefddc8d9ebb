#include "ui/question/QuestionCard.h"
#include "app/AppContent.h"
#include "engine/QmlClass.h"
#include "protocol/VersusQuestion.h"
#include "ui/question/QuestionBadgesLayout.h"
#include "ui/question/QuestionRate.h"

void QuestionCard::SetData(const Question& question, bool canBeRated) { Fill(question, canBeRated); }
void QuestionCard::SetData(const VersusQuestion& question, bool canBeRated) { Fill(question, canBeRated); }

template <class AnyQuestion>
void QuestionCard::Fill(const AnyQuestion& question, bool canBeRated)
{
    const bool isImage = question.type == QuestionType::IMAGE;
    mImageQuestionContainer.SetActive(isImage);
    txtQuestion.SetActive(!isImage);
    (isImage ? txtImageQuestion : txtQuestion).SetText(question.text);
    if (isImage) {
        imgQuestion.SetSprite({});
        AppContent::Instance()->SetQuestionImageSprite(imgQuestion, question.img_url);
    }
    mQuestionBadgesLayout->SetData(question);
    mQuestionRate->SetData(question.id)->SetInteractable(canBeRated);
}

QML_CLASS(QuestionCard)
#include "moc_QuestionCard.cpp"
