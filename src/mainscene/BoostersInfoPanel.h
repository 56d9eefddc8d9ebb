#pragma once
#include "core/BaseController.h"

// Explains all boosters of the game.
class BoostersInfoPanel : public BaseController
{
    Q_OBJECT
    QML_ELEMENT

public:
    static BoostersInfoPanel* Create(const View& parent);

protected:
    void SetListeners() override;
    void PrepareUi() override;

private:
    void OnBackClick();

    View rtContent{this, "rtContent"};
    Button btnBack{this, "btnBack"};
};
