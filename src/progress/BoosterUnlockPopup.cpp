#include "progress/BoosterUnlockPopup.h"
#include "core/Extension.h"
#include "engine/QmlClass.h"
#include "protocol/BoosterData.h"

BoosterUnlockPopup* BoosterUnlockPopup::SetData(int boosterId)
{
    if (const BoosterData* booster = Describe(boosterId))
        txtBoosterTitle.SetText(Extension::ToVXCapital(booster->title));
    return this;
}

QML_CLASS(BoosterUnlockPopup)
#include "moc_BoosterUnlockPopup.cpp"
