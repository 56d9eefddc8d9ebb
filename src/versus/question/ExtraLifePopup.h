#pragma once
#include "core/Popup.h"

class ExtraLifeButtonsLayout;
enum class ExtraLifeUseType;

// Explains the first extra life that the player is offered.
class ExtraLifePopup : public Popup<ExtraLifePopup>
{
    Q_OBJECT
    QML_ELEMENT

public:
    ExtraLifePopup* SetData(std::function<void(ExtraLifeUseType)> onChosen);

protected:
    void OnPressOutside() override {}       // a tap beside the box doesn't close it, as the extra life isn't offered again

private:
    Widget<ExtraLifeButtonsLayout> mExtraLifeButtons{this, "mExtraLifeButtons"};
};
