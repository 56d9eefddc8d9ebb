#include "startup/MaintenancePanel.h"
#include "core/SoundManager.h"
#include "engine/Clock.h"
#include "engine/QmlClass.h"

namespace {
constexpr int MINUTES_PER_STEP = 5, MOST_STEPS = 12;
}

void MaintenancePanel::SetListeners()
{
    Panel::SetListeners();
    mExitButton.OnClick([] { KillApp(); });
}

MaintenancePanel* MaintenancePanel::SetData(double endsAt)
{
    remainingTimePanel.SetActive(endsAt != 0);
    if (endsAt == 0)
        return this;
    // The server's time is not known before the sign-in, but both clocks count UTC.
    const double minutes = (endsAt - Clock::Utc().toMSecsSinceEpoch() / 1000.0) / 60;
    const int shown = MINUTES_PER_STEP * int(std::clamp(minutes / MINUTES_PER_STEP, 1.0, double(MOST_STEPS)));
    SoundManager::Instance()->MuteLoop(true);
    txtRemainingTime.SetText(QString("%1:00").arg(shown, 2, 10, QChar('0')));
    return this;
}

QML_CLASS(MaintenancePanel)
#include "moc_MaintenancePanel.cpp"
