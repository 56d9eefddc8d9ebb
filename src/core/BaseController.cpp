#include "core/BaseController.h"
#include "protocol/ApiManager.h"
#include "protocol/WebSocketManager.h"

void BaseController::SetListeners()
{
    BaseLayout::SetListeners();
    ApiManager::Instance()->AddListener(this);
    WebSocketManager::Instance()->AddListener(this);
}

void BaseController::OnDestroyed()
{
    BaseLayout::OnDestroyed();
    if (ApiManager* manager = ApiManager::Instance())
        manager->RemoveListener(this);
    if (WebSocketManager* manager = WebSocketManager::Instance())
        manager->RemoveListener(this);
}

void BaseController::ConnectToWebSocket()
{
    if (!WebSocketManager::Instance()->IsConnected())
        WebSocketManager::Instance()->Connect();
}

void BaseController::DisconnectFromWebSocket()
{
    WebSocketManager::Instance()->Disconnect();
}
