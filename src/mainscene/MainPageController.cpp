#include "mainscene/MainPageController.h"
#include "ui/ComingSoon.h"

void MainPageController::OnEnergyHeaderClicked()
{
    ComingSoon::Show("EnergyRefillPopup");
}
