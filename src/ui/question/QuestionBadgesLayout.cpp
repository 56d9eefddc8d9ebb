#include "ui/question/QuestionBadgesLayout.h"
#include "app/AppConfig.h"
#include "app/AppContent.h"
#include "core/Extension.h"
#include "engine/QmlClass.h"
#include "protocol/VersusQuestion.h"

namespace {
constexpr int GENERAL_KNOWLEDGE_CATEGORY_ID = 1;
}

void QuestionBadgesLayout::SetData(const Question& question)
{
    RefreshLayout(question.category, question.difficulty);
}

void QuestionBadgesLayout::SetData(const VersusQuestion& versusQuestion)
{
    RefreshLayout(versusQuestion.category, versusQuestion.difficulty);
}

void QuestionBadgesLayout::RefreshLayout(int categoryId, QuestionDifficulty difficulty)
{
    const AppContent* content = AppContent::Instance();
    const Category* category = AppConfig::Instance()->GetCategoryById(categoryId);
    goCategoryBadge.SetColor(content->GetCategoryColor(categoryId));
    imgCategoryIcon.SetSprite(content->GetCategoryIcon(categoryId));
    txtCategory.SetText(Extension::ToVXUpper(category ? category->title : LocalizationManager::GetCategoryLocalizedValue(GENERAL_KNOWLEDGE_CATEGORY_ID)));
    for (int i = 0; i < goDifficultyBadges.size(); ++i)
        goDifficultyBadges[i].SetActive(i == int(difficulty) - int(QuestionDifficulty::NORMAL));
}

QML_CLASS(QuestionBadgesLayout)
#include "moc_QuestionBadgesLayout.cpp"
