#pragma once
#include "core/Panel.h"

// Shown while the server is under maintenance, with the approximate time that is left. The player can only quit.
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
