#pragma once
#include "core/Popup.h"

class QodEventItem;

// Reminds the player of the question of the day on the home page. The popup closes by itself after a few seconds.
class EventReminderPopup : public Popup<EventReminderPopup>
{
    Q_OBJECT
    QML_ELEMENT

public:
    static void Open() { CreatePopup<EventReminderPopup>(true)->Show(); }

protected:
    void SetListeners() override;
    void PrepareUi() override;
    void OnHide() override;

private:
    void GoToEvents();

    View eventHolder{this, "eventHolder"};
    Widget<QodEventItem> eventItem{this, "eventItem"};
    Button btnEvents{this, "btnEvents"};
};
