#include "versus/question/VersusQuestionPanel.h"
#include "engine/QmlClass.h"

VersusQuestionPanel* VersusQuestionPanel::SetData(const VersusQuestion&)
{
    return this;
}

void VersusQuestionPanel::Show(double time)
{
    BaseController::Show(time);
    sIsOpen = true;
    QUESTION_PANEL_OPENED_EVENT.Send();
}

QML_CLASS(VersusQuestionPanel)
#include "moc_VersusQuestionPanel.cpp"
