#pragma once
#include "core/BaseController.h"

enum class QuestionDifficulty;
struct Question;
struct VersusQuestion;

// The badges of a question: its category and, unless it is easy, its difficulty.
class QuestionBadgesLayout : public BaseController
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(const Question& question);
    void SetData(const VersusQuestion& versusQuestion);

private:
    void RefreshLayout(int category, QuestionDifficulty difficulty);

    View goCategoryBadge{this, "goCategoryBadge"};
    Image imgCategoryIcon{this, "imgCategoryIcon"};
    Label txtCategory{this, "txtCategory"};
    ViewList<> goDifficultyBadges{this, "goDifficultyBadge"};      // in this order: normal, hard, expert
};
