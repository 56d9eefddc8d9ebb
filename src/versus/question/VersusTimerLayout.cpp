/*
 * Puts the question's number, given as stage, into the localised count text and returns the layout
 * for chaining.
 */
#include "versus/question/VersusTimerLayout.h"
#include "core/Strings.h"
#include "engine/QmlClass.h"

VersusTimerLayout* VersusTimerLayout::SetStage(int stage)
{
    txtStageCount.SetText(GetString(Strings::VERSUS_QUESTION_COUNT, QString::number(stage)));
    return this;
}

QML_CLASS(VersusTimerLayout)
#include "moc_VersusTimerLayout.cpp"
