#include "ui/HistoryLogoLayout.h"
#include "engine/Tween.h"

void HistoryLogoLayout::OnStart()
{
    PopIn();
    InvokeRepeating(0, 5, [this] { Nod(); });
}
