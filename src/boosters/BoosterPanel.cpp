#include "boosters/BoosterPanel.h"
#include "engine/QmlClass.h"

void BoosterPanel::SetData() {}
void BoosterPanel::ResetForNewGame() {}
void BoosterPanel::PrepareForNewGame() {}
void BoosterPanel::PrepareForNextBoosterSelection() {}
void BoosterPanel::PrepareForReconnection() {}

QML_CLASS(BoosterPanel)
#include "moc_BoosterPanel.cpp"
