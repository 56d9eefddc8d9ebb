#include "versus/VersusSceneController.h"
#include "engine/QmlClass.h"

QML_CLASS(VersusSceneController)
#include "moc_VersusSceneController.cpp"
