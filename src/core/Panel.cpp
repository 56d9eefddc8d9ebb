#include "core/Panel.h"
#include "engine/QmlClass.h"

void BasePanel::SetListeners()
{
    BaseController::SetListeners();
    WhenClicked(btnBack, [this] { OnBackClick(); });
}

QML_CLASS(BasePanel)
#include "moc_Panel.cpp"
