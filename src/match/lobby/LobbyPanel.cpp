#include "match/lobby/LobbyPanel.h"
#include "engine/QmlClass.h"

void LobbyPanel::SetData(bool /*isReconnection*/) {}

QML_CLASS(LobbyPanel)
#include "moc_LobbyPanel.cpp"
