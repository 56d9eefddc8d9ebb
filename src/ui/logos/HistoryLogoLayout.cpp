#include "ui/logos/HistoryLogoLayout.h"
#include "engine/QmlClass.h"

void HistoryLogoLayout::OnStart()
{
    PopIn();
    InvokeRepeating(0, 5, [this] { Nod(); });
}

QML_CLASS(HistoryLogoLayout)
#include "moc_HistoryLogoLayout.cpp"
