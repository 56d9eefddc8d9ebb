#pragma once
#include "core/BaseLayout.h"

class QuestionBadgesLayout;
class QuestionRate;
struct Question;
struct VersusQuestion;

// A question on its sheet of paper, as a text or as a picture with a line under it. It tells what the question is about, and the
// player may say whether he likes it.
class QuestionCard : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(const Question& question, bool canBeRated);
    void SetData(const VersusQuestion& question, bool canBeRated);

private:
    template <class AnyQuestion>
    void Fill(const AnyQuestion& question, bool canBeRated);

    Widget<QuestionBadgesLayout> mQuestionBadgesLayout{this, "mQuestionBadgesLayout"};
    Widget<QuestionRate> mQuestionRate{this, "mQuestionRate"};
    View mImageQuestionContainer{this, "mImageQuestionContainer"};
    Image imgQuestion{this, "imgQuestion"};
    Label txtQuestion{this, "txtQuestion"};
    Label txtImageQuestion{this, "txtImageQuestion"};
};
