#include "versus/question/ExtraLifePopup.h"
#include "engine/QmlClass.h"
#include "versus/question/ExtraLifeButtonsLayout.h"

ExtraLifePopup* ExtraLifePopup::SetData(std::function<void(ExtraLifeUseType)> onChosen)
{
    mExtraLifeButtons->OnChosen([this, onChosen](ExtraLifeUseType payment) {
        Hide();
        onChosen(payment);
    });
    mExtraLifeButtons->Refresh();
    return this;
}

QML_CLASS(ExtraLifePopup)
#include "moc_ExtraLifePopup.cpp"
