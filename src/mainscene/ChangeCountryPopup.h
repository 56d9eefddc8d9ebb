#pragma once
#include "core/Popup.h"

// Asks in which of the two countries of the game the player wants to play.
class ChangeCountryPopup : public Popup<ChangeCountryPopup>
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QColor selectedColor MEMBER selectedColor)
    Q_PROPERTY(QColor unselectedColor MEMBER unselectedColor)

public:
    // `changeCountry` gets 0 for Turkey, 1 for the United States.
    void SetData(std::function<void(int)> changeCountry) { mChangeCountry = std::move(changeCountry); }

protected:
    void SetListeners() override;
    void PrepareUi() override;

private:
    Label txtHeader{this, "txtHeader"};
    Button btnTurkey{this, "btnTurkey"};
    Button btnUnitedStates{this, "btnUnitedStates"};
    QColor selectedColor, unselectedColor;
    std::function<void(int)> mChangeCountry;
};
