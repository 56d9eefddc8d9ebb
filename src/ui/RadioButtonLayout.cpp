#include "ui/RadioButtonLayout.h"
#include "engine/QmlClass.h"

void RadioButtonLayout::SetData(int id, RadioButtonStatus status)
{
    mId = id;
    SetRadio(status);
}

void RadioButtonLayout::SetRadio(RadioButtonStatus status)
{
    mStatus = status;
    selectedImage.SetActive(status == RadioButtonStatus::SELECTED);
}

RadioButtonLayout* RadioButtonLayout::AddListener(IRadioButtonSelectedEvent* listener)
{
    mListener = listener;
    return this;
}

void RadioButtonLayout::SetListeners()
{
    BaseLayout::SetListeners();
    selectBtn.OnClick([this] {
        SetRadio(mStatus == RadioButtonStatus::SELECTED ? RadioButtonStatus::NOT_SELECTED : RadioButtonStatus::SELECTED);
        if (mListener)
            mListener->OnRadioBtnSelected(mId, mStatus);
    });
}

QML_CLASS(RadioButtonLayout)
#include "moc_RadioButtonLayout.cpp"
