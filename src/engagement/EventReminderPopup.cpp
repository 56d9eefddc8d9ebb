/*
 * Shows an event item that wiggles twice, and closes after 5.6 seconds unless something closes it
 * sooner. The button also opens the events page, while the item's listener just closes the popup.
 */
#include "engagement/EventReminderPopup.h"
#include "engagement/QodEventItem.h"
#include "engagement/ReminderManager.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include "mainscene/PageViewLayout.h"

namespace {
constexpr double FIRST_WIGGLE = 1.5, SECOND_WIGGLE = 3.8, CLOSES = 5.6;
}

void EventReminderPopup::SetListeners()
{
    Popup::SetListeners();
    WhenClicked(btnEvents, [this] { GoToEvents(); });
    eventItem->AddListener([this] { Hide(); });
}

void EventReminderPopup::PrepareUi()
{
    Popup::PrepareUi();
    // Both wiggles are planned at once and must start before CLOSES to be seen.
    for (const double start : {FIRST_WIGGLE, SECOND_WIGGLE})
        Tween::Rotate(eventHolder, 5, 0.08).After(start).PingPong(4);
    Tween::Delay(this, CLOSES, [this] { Hide(); });
}

void EventReminderPopup::GoToEvents()
{
    // Without a page view there is nothing to switch, and the popup just closes.
    if (PageViewLayout* pages = PageViewLayout::Instance())
        pages->SetMenuType(MainPageMenuType::EVENTS);
    Hide();
}

void EventReminderPopup::OnHide()
{
    Popup::OnHide();
    ReminderManager::Instance()->OnReminderClosed(0);
}

QML_CLASS(EventReminderPopup)
#include "moc_EventReminderPopup.cpp"
