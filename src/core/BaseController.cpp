#include "core/BaseController.h"
#include "protocol/ApiManager.h"

void BaseController::SetListeners()
{
    BaseLayout::SetListeners();
    ApiManager::Instance()->AddListener(this);
}

void BaseController::OnDestroyed()
{
    BaseLayout::OnDestroyed();
    if (ApiManager* manager = ApiManager::Instance())
        manager->RemoveListener(this);
}
