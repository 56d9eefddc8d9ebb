/*
 * Fills the events page with the player's header and the question of the day, or with an empty
 * screen if no event is active. CheckQod runs at the start, on changed user data and on new
 * question data, so an open page keeps up with them.
 */
#include "engagement/EventsPageController.h"
#include "app/AppEvents.h"
#include "app/AppMatches.h"
#include "economy/MainHeaderLayout.h"
#include "engagement/QodEventItem.h"
#include "engine/QmlClass.h"
#include "protocol/WebSocketDataType.h"

void EventsPageController::PrepareUi()
{
    BaseController::PrepareUi();
    RefreshHeader();
    CheckQod();
}

void EventsPageController::RefreshHeader()
{
    mMainHeaderLayout->ShowMine();
}

void EventsPageController::CheckQod()
{
    // The item is switched before IsAnyEventAvailable reads the active flags of the events'
    // children. In the other order the empty screen would follow the former state.
    qodItem.SetActive(AppMatches::Instance()->GetQodData().is_available);
    qodItem->UpdateUI();
    emptyScreen.SetActive(!IsAnyEventAvailable());
}

bool EventsPageController::IsAnyEventAvailable() const
{
    const QList<View> items = events.Children();
    // Without children any_of gives false, so the empty screen shows.
    return std::any_of(items.begin(), items.end(), [](const View& item) { return item.IsActive(); });
}

void EventsPageController::OnEventReceive(int e, const QVariantList& datas)
{
    BaseController::OnEventReceive(e, datas);
    if (e == AppEvents::USER_DATA_CHANGED_EVENT)
        CheckQod();
}

void EventsPageController::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data)
{
    BaseController::OnWebSocketDataReceive(dataType, data);
    if (dataType == WebSocketDataType::GET_QOD_DATA_RESPONSE)
        CheckQod();
}

QML_CLASS(EventsPageController)
#include "moc_EventsPageController.cpp"
