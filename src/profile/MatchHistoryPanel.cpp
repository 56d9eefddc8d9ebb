#include "profile/MatchHistoryPanel.h"
#include "engine/QmlClass.h"

MatchHistoryPanel* MatchHistoryPanel::Open(bool)
{
    MatchHistoryPanel* panel = Create()->SetCancelable(true);
    panel->Show();
    return panel;
}

QML_CLASS(MatchHistoryPanel)
#include "moc_MatchHistoryPanel.cpp"
