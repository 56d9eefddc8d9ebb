#pragma once
#include "core/BaseLayout.h"

class QuestionBadgesLayout;
class QuestionRate;
struct Question;
struct VersusQuestion;

// A question on a sheet of paper: a text, or a picture with a text below. The card also shows the question's category and difficulty.
// With `canBeRated` the player can like or dislike the question.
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
