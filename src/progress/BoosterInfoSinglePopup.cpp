#include "progress/BoosterInfoSinglePopup.h"
#include "engine/QmlClass.h"

BoosterInfoSinglePopup* BoosterInfoSinglePopup::SetData(int boosterId)
{
    Describe(boosterId);
    return this;
}

QML_CLASS(BoosterInfoSinglePopup)
#include "moc_BoosterInfoSinglePopup.cpp"
