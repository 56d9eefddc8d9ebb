#include "match/QuestionPanel.h"
#include "engine/QmlClass.h"

void QuestionPanel::SetData(const QList<UsedBoosterData>& /*usedBoosterDatas*/) {}
void QuestionPanel::ResetForNewGame() {}
void QuestionPanel::PrepareForNewGame() {}
void QuestionPanel::PrepareForNextQuestion(bool /*isReconnection*/) {}
void QuestionPanel::AddUsedBoostersToPlayerLayouts() {}
void QuestionPanel::PrepareForReconnection() {}

void QuestionPanel::StartPlayersAnsweredAnimation(const QList<PlayerAnswer>& /*summary*/, std::function<void()> onComplete)
{
    onComplete();
}

QML_CLASS(QuestionPanel)
#include "moc_QuestionPanel.cpp"
