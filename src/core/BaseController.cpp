#include "core/BaseController.h"

void BaseController::SetListeners()
{
    BaseLayout::SetListeners();
}

void BaseController::OnDestroyed()
{
    BaseLayout::OnDestroyed();
}
