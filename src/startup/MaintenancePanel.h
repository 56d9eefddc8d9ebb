#pragma once
#include "core/Panel.h"

// The server is being worked on. Tells about how long it still takes; the only way on is out.
class MaintenancePanel : public Panel<MaintenancePanel>
{
    Q_OBJECT
    QML_ELEMENT

public:
    MaintenancePanel* SetData(double endsAt);           // seconds since 1970, UTC; 0 when nobody knows

protected:
    void SetListeners() override;

private:
    Button mExitButton{this, "mExitButton"};
    View remainingTimePanel{this, "remainingTimePanel"};
    Label txtRemainingTime{this, "txtRemainingTime"};
};
