#pragma once
#include "core/Panel.h"

// Explains all boosters of the game.
class BoostersInfoPanel : public Panel<BoostersInfoPanel>
{
    Q_OBJECT
    QML_ELEMENT

protected:
    void PrepareUi() override;
    void OnBackClick() override;

private:
    View rtContent{this, "rtContent"};
};
