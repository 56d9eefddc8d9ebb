#pragma once
#include "core/BaseLayout.h"

enum class RadioButtonStatus { NOT_SELECTED, SELECTED };

class IRadioButtonSelectedEvent
{
public:
    virtual ~IRadioButtonSelectedEvent() = default;
    virtual void OnRadioBtnSelected(int id, RadioButtonStatus status) = 0;
};

// A button that a tap selects or unselects. In a group the owner unselects the others by SetRadio.
class RadioButtonLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(int id, RadioButtonStatus status);
    void SetRadio(RadioButtonStatus status);
    RadioButtonLayout* AddListener(IRadioButtonSelectedEvent* listener);

protected:
    void SetListeners() override;

private:
    Button selectBtn{this, "selectBtn"};
    View selectedImage{this, "selectedImage"};
    IRadioButtonSelectedEvent* mListener = nullptr;
    RadioButtonStatus mStatus = RadioButtonStatus::NOT_SELECTED;
    int mId = 0;
};
